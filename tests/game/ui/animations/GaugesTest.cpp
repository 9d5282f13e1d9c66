#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/ui/animations/NimPbBarSprite.h"
#include "game/ui/animations/NimRotateGUI.h"
#include "game/ui/animations/NimTextSlideIn.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

struct BarLog : Component {
    std::string story;
    void OnEnd(bool filling) { story += filling ? "full " : "empty "; }
    static void describe(Description<BarLog>& d);
};
void BarLog::describe(Description<BarLog>& d) { d.plain(); }

TEST_CASE_FIXTURE(SceneFixture, "a bar fills in its time and tells its end; without a time it takes the last one's") {
    Node& node = make("bar", nullptr, true);
    Sprite& sprite = *node.add<Sprite>();
    NimPbBarSprite& bar = *node.add<NimPbBarSprite>();
    BarLog& log = *node.add<BarLog>();
    bar.onEnd.add(&log, &BarLog::OnEnd);
    bar.showByTime(2, 0, 1);
    for (int i = 0; i < 10; ++i)
        stage.frame(0.1);
    CHECK(sprite.fill == doctest::Approx(0.5));
    for (int i = 0; i < 12; ++i)
        stage.frame(0.1);
    CHECK(log.story == "full ");
    CHECK(sprite.fill == 1);
    bar.hideByTime(0, 1, 0);
    for (int i = 0; i < 10; ++i)
        stage.frame(0.1);
    CHECK(sprite.fill == doctest::Approx(0.5));
    bar.showByDelta(0.3f, 0, 1);
    for (int i = 0; i < 2; ++i)
        stage.frame(0.1);
    CHECK(sprite.fill == doctest::Approx(0.6));
}
TEST_CASE_FIXTURE(SceneFixture, "a wheel turns once round more than asked and stands exactly there") {
    NimRotateGUI& wheel = *make("wheel", nullptr, true).add<NimRotateGUI>();
    CHECK(wheel.RotateToAtLeastRound(90, 300) == 450);
    float turned = 0, before = 0;
    for (int i = 0; i < 120; ++i) {
        stage.frame(1.0 / 60);
        const float now = wheel.node().localDegrees().z;
        turned += now - before + (now < before - 1 ? 360 : 0);
        before = now;
    }
    CHECK(turned == doctest::Approx(450));
    CHECK(before == doctest::Approx(90));
}
TEST_CASE_FIXTURE(SceneFixture, "a text that is hidden on its way starts afresh, and one that runs backwards comes to an end") {
    Node& node = make("text");
    NimTextSlideIn& text = *node.add<NimTextSlideIn>();
    text.endPos = {100, 0, 0};
    text.timeCount = 0.5f;
    text.startOnEnable = true;
    text.mSlideMode = NimTextSlideIn::SLIDEMODE::DISTANCE;
    node.setActive(true);
    for (int i = 0; i < 5; ++i)
        stage.frame(0.05);
    REQUIRE(node.localPosition().x > 0);
    node.setActive(false);
    node.setActive(true);
    CHECK(node.localPosition().x == 0);

    text.startSpeed = -400;
    text.slideAcceleration = 0;
    text.startIntro();
    for (int i = 0; i < 11; ++i)
        stage.frame(0.05);
    CHECK(text.mStatus == NimTextSlideIn::STATUS::Show);
}

TEST_CASE_FIXTURE(SceneFixture, "a text slides its whole way in its time, and back") {
    Node& node = make("text");
    Widget& widget = *node.add<Widget>();
    NimTextSlideIn& text = *node.add<NimTextSlideIn>();
    text.endPos = {100, 0, 0};
    text.timeCount = 0.5f;
    text.mSlideMode = NimTextSlideIn::SLIDEMODE::DISTANCE;
    node.setActive(true);
    text.startIntro();
    for (int i = 0; i < 5; ++i)
        stage.frame(0.05);
    CHECK(node.localPosition().x == doctest::Approx(25));
    for (int i = 0; i < 6; ++i)
        stage.frame(0.05);
    CHECK(node.localPosition().x == 100);
    CHECK(widget.alpha == 1);
    CHECK(text.mStatus == NimTextSlideIn::STATUS::Show);
    text.startOutro();
    for (int i = 0; i < 11; ++i)
        stage.frame(0.05);
    CHECK(node.localPosition().x == 0);
    CHECK(widget.alpha == 0);
}
