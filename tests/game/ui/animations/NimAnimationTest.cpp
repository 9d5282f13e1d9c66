/*
 * Drives the interface animations through simulated frames and checks where their nodes stand and
 * which events they report. Motions builds animated nodes under one place and hooks those made by
 * add() to a shared MotionLog, which turns callbacks into a short text. A test sets the fields,
 * starts a phase, lets frames pass and reads that text through told(), which also empties it, so
 * the order of the told() calls matters. A frame lasts 0.02 seconds, which lets distances and
 * waits be worked out by hand.
 */
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"
#include "game/ui/animations/CardAnima.h"
#include "game/ui/animations/NimAnimaGroup.h"
#include "game/ui/animations/NimFlickerAnima.h"
#include "game/ui/animations/NimPopUpAnimation.h"
#include "game/ui/animations/NimRoundAnima.h"
#include "game/ui/animations/NimScaleBoundAnima.h"
#include "game/ui/animations/NimSlideAnima.h"
#include "game/ui/animations/NimSlideBoundAnima.h"
#include "game/ui/animations/NimSlideScaleAnima.h"
#include "game/ui/animations/NimTextSlideIn.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

// Logs the events: "+" for the start of an intro, "-" for that of an outro, and "shown" or "hidden" at the end.
struct MotionLog : Component {
    std::string story;
    void OnAnimation(NimAnimation&, bool intro, bool finish) { story += finish ? intro ? "shown " : "hidden " : intro ? "+ " : "- "; }
    void OnHalf(int times) { story += std::to_string(times) + " "; }
    // The four counts are joined without separators, so "in 1010" means one member in its intro,
    // none in its outro, one shown and none hidden. Each report replaces the one before it, unlike
    // in story.
    void OnGroup(NimAnimation&, bool entering, int intros, int outros, int shown, int hidden) {
        last = (entering ? "in " : "out ") + std::to_string(intros) + std::to_string(outros) + std::to_string(shown) + std::to_string(hidden);
    }
    std::string last;
    // Empties the story while handing it over, so a check sees just the events since the previous
    // call.
    std::string told() { return std::exchange(story, ""); }
    static void describe(Description<MotionLog>& d);
};
void MotionLog::describe(Description<MotionLog>& d) { d.plain(); }

struct Motions : SceneFixture {
    Node& place = make("place", nullptr, true);
    MotionLog& log = *place.add<MotionLog>();
    // Gives the animation a node of its own, but the common log as its listener. Events of several
    // animations in one test therefore mix in one story.
    template <class T> T& add() {
        T& anima = *make("moved", &place, true).add<T>();
        anima.callback.add(&log, &MotionLog::OnAnimation);
        return anima;
    }
    NimSlideAnima& slide() {  // five steps each way
        NimSlideAnima& anima = add<NimSlideAnima>();
        anima.endPos = {100, 0, 0};
        anima.startSpeed = 20;
        return anima;
    }
    void steps(int count) {
        for (int i = 0; i < count; ++i)
            stage.frame(0.02);
    }
    // Adds a half before cutting off the fraction, as a product may come out slightly below the
    // whole number: 0.7 s must give 35 steps, not 34.
    void seconds(double time) { steps(int(time * 50 + 0.5)); }
};

TEST_CASE_FIXTURE(Motions, "each phase tells its start and its end once, and then rests") {
    NimSlideAnima& anima = slide();
    steps(5);
    CHECK(log.told() == "");  // one that never moved has no end to tell of
    anima.startIntro();
    steps(10);
    CHECK(log.told() == "+ shown ");
    CHECK(!anima.on());
    CHECK(anima.node().localPosition() == Vec3{100, 0, 0});
    anima.startOutro();
    // Two steps of 20 back from 100 leave it at 60.
    steps(2);
    CHECK(anima.node().localPosition().x == 60);
    anima.startIntro();  // turns back at once, from the beginning
    steps(10);
    // The outro that was cut short leaves its "-" but no "hidden".
    CHECK(log.told() == "- + shown ");
}
TEST_CASE_FIXTURE(Motions, "waits before and after a phase, and the outro that comes by itself") {
    NimSlideAnima& anima = slide();
    // The intro should move from 0.5 s to 0.6 s, rest until about 1.6 s and go back within 0.1 s.
    // The checks at 0.4, 0.7, 1.65 and 1.85 s fall between these moments.
    anima.timeToShow = 0.5f;
    anima.timerToEnd = 1;
    anima.hideAfterFinish = true;
    anima.reset();
    stage.timeScale = 0;  // a paused game doesn't hold the interface
    anima.startIntro();
    seconds(0.4);
    CHECK(anima.node().localPosition().x == 0);
    seconds(0.3);
    CHECK(anima.node().localPosition().x == 100);
    // It has arrived, but isn't told as shown until the wait of timerToEnd is over.
    CHECK(log.told() == "+ ");
    seconds(0.95);
    CHECK(log.told() == "shown - ");
    seconds(0.2);
    CHECK(log.told() == "hidden ");
    CHECK(!anima.node().active());
    anima.startIntro();  // shows its node, and doesn't wait again
    // Three steps are 0.06 s, far less than the wait of 0.5 s, so any movement here proves that
    // the wait was skipped.
    steps(3);
    CHECK(anima.node().localPosition().x > 0);
}

TEST_CASE_FIXTURE(Motions, "every slide and growth reaches its end exactly, and its beginning on the way back") {
    struct Case {
        std::string what;
        NimAnimation* anima;
        Vec3 from, to;
        bool scales;
    };
    NimSlideAnima& plain = add<NimSlideAnima>();
    plain.startPos = {3, 4, 5};
    plain.endPos = {50, -70, 5};
    plain.startSpeed = 10;
    plain.accelerate = 0.1f;
    NimSlideAnima2& timed = add<NimSlideAnima2>();
    timed.startPos = {0, -300, 0};
    timed.startSpeed = 500;
    timed.accelerate = 900;
    NimSlideScaleAnima& growing = add<NimSlideScaleAnima>();
    growing.endPos = {200, 0, 0};
    growing.startSpeed = 400;
    growing.startScale = {0.5f, 0.5f, 1};
    NimSlideBoundAnima& hopping = add<NimSlideBoundAnima>();
    hopping.startPos = {0, 200, 0};
    hopping.startSpeed = 100;
    hopping.accelerate = 2000;
    hopping.boundIntro = true;
    NimPopUpAnimation& popping = add<NimPopUpAnimation>();
    NimScaleBoundAnima& swinging = add<NimScaleBoundAnima>();
    swinging.endScale = {10, 10, 10};
    // The first vector is where startIntro() must put the node before any frame, the second where
    // the intro must end. An endScale of 10 ends at 11, so that field isn't the final scale
    // itself.
    const Case cases[] = {
        {"by steps", &plain, {3, 4, 5}, {50, -70, 5}, false},          {"by time", &timed, {0, -300, 0}, {}, false},
        {"with its size", &growing, {0.5f, 0.5f, 1}, {1, 1, 1}, true}, {"with hops", &hopping, {0, 200, 0}, {}, false},
        {"out of a point", &popping, {0, -350, 0}, {}, false},         {"with swings", &swinging, {}, {11, 11, 11}, true},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        const Node& node = c.anima->node();
        // Reads the node anew at each call, because it changes between the checks. The comparisons
        // are exact, so an animation has to land on its end value and not merely come near it.
        auto value = [&] { return c.scales ? node.localScale() : node.localPosition(); };
        c.anima->startIntro();
        CHECK(value() == c.from);
        seconds(4);
        CHECK(log.told() == "+ shown ");
        CHECK(value() == c.to);
        c.anima->startOutro();
        seconds(4);
        CHECK(log.told() == "- hidden ");
        CHECK(value() == c.from);
    }
}
TEST_CASE_FIXTURE(Motions, "speeds by step grow with each step, whatever its length") {
    NimSlideAnima& anima = slide();
    anima.endPos = {1000, 0, 0};
    anima.startSpeed = 10;
    anima.accelerate = 0.1f;
    anima.startIntro();
    // The speed grows by a tenth before it is used: 11, then 12.1 more makes 23.1, then 13.31 more
    // makes 36.41. The end at 1000 is too far away to cut a step short.
    for (float place : {11.0f, 23.1f, 36.41f}) {
        steps(1);
        CHECK(anima.node().localPosition().x == doctest::Approx(place));
    }
}
TEST_CASE_FIXTURE(Motions, "a card tells when it stands on its edge, before it lies on its back") {
    CardAnima& card = add<CardAnima>();
    card.rotateAngle = 180;
    card.direct = {0, 1, 0};
    card.startSpeed = 10000;  // one step would turn it over whole
    card.mHalfEvent.add(&log, &MotionLog::OnHalf);
    card.startIntro();
    steps(1);
    // However large the step, the card halts at 90 degrees and tells 1. The rest of the turn tells
    // 2 at 180 degrees, ahead of the end.
    CHECK(log.told() == "+ 1 ");
    CHECK(card.node().localDegrees().y == doctest::Approx(90));
    steps(3);
    CHECK(log.told() == "2 shown ");
    CHECK(card.node().localDegrees().y == doctest::Approx(180));
}
TEST_CASE_FIXTURE(Motions, "three flickers are told as one") {
    NimFlickerAnima& anima = add<NimFlickerAnima>();
    Widget& widget = *anima.node().add<Widget>();
    anima.endAlpha = 1;
    anima.startSpeed = 10;
    anima.startIntro();
    seconds(2);
    // Three intros with two outros between them, but a single end after the last.
    CHECK(log.told() == "+ - + - + shown ");
    CHECK(widget.alpha == 1);
}
TEST_CASE_FIXTURE(Motions, "an orbit keeps its radius between its bounds and goes round once") {
    NimRoundAnima& anima = add<NimRoundAnima>();
    anima.radioAccelerate = 0;
    anima.startIntro();
    CHECK(anima.node().localPosition().x == doctest::Approx(100));
    seconds(0.9);
    // A quarter turn takes 0.9 s. At that pace a whole one takes 3.6 s, which fits into the 3.9 s
    // run here.
    CHECK(anima.node().localPosition().y == doctest::Approx(-100));  // clockwise
    seconds(3);
    CHECK(log.told() == "+ shown ");
}
TEST_CASE_FIXTURE(Motions, "a group starts its members and ends when the last one has") {
    NimSlideAnima &quick = slide(), &slow = slide();
    // The quick one needs five steps and this one 100 / 5 = 20, so after ten steps one is shown
    // while the other still moves.
    slow.startSpeed = 5;
    NimAnimaGroup& group = *make("group", &place).add<NimAnimaGroup>();
    group.animations = {&quick, &slow};
    group.callback.add(&log, &MotionLog::OnAnimation);
    group.onGroupEvent.add(&log, &MotionLog::OnGroup);
    group.node().setActive(true);
    group.startIntro();
    steps(10);
    CHECK(log.last == "in 1010");
    CHECK(group.mStatus == AnimaStatus::INTRO);
    steps(20);
    CHECK(log.last == "in 0020");
    // The group reports to the same log as its two members, which makes three starts and three
    // ends.
    CHECK(log.told() == "+ + + shown shown shown ");
    group.startOutro();
    steps(30);
    CHECK(log.last == "out 0002");
}
TEST_CASE_FIXTURE(Motions, "a sliding text that is hidden half-way starts afresh, and one with a negative speed arrives") {
    Node& node = make("text", &place, false);
    NimTextSlideIn& text = *node.add<NimTextSlideIn>();
    text.endPos = {200, 0, 0};
    text.startSpeed = text.maxSpeed = text.timeCount = 1;
    // Activation starts the slide, so the fields have to be set while the node is still inactive.
    text.startOnEnable = true;
    node.setActive(true);
    seconds(0.5);
    CHECK(node.localPosition().x > 50);
    node.setActive(false);
    node.setActive(true);
    // No frame has passed since the node came back, so this is the place where the new slide
    // begins.
    CHECK(node.localPosition().x == 0);

    text.startSpeed = -1;
    text.startIntro();
    seconds(1.2);
    CHECK(text.mStatus == NimTextSlideIn::STATUS::Show);
    CHECK(node.localPosition().x == 200);
}
