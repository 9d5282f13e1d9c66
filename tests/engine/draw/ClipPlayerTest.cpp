/*
 * Checks ClipPlayer from outside: which clip it says is playing, where that clip has put the node
 * along x, and which operations its events called. ClipStage writes a clip file, builds a node
 * with a player and a Hearer from a template, and steps the stage in frames. Two tables hold rows
 * in which a function acts on a fresh stage and told() sums up the outcome in one short string to
 * compare. The cases after them use ClipStage as their fixture, for templates, borrowed clips, the
 * scale of time and allocations.
 */
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "tests/engine/draw/SampleFolder.h"
#include <doctest/doctest.h>
#include <functional>

extern long allocations;

// Writes down which operations a clip called, and may act in the middle of one.
class Hearer : public Component {
public:
    void A() { hear('A'); }
    void B() { hear('B'); }
    void C() { hear('C'); }
    std::string heard;
    std::function<void(char)> then;
    static void describe(Description<Hearer>& d);

private:
    // The letter is written down before `then` runs, so a callback already finds its own letter in
    // `heard`; during the first call its size is 1.
    void hear(char letter) {
        heard += letter;
        if (then)
            then(letter);
    }
};
void Hearer::describe(Description<Hearer>& d) { d.message("A", &Hearer::A).message("B", &Hearer::B).message("C", &Hearer::C); }

namespace {
// A node whose place along x tells where the clip stands: "once", "loop" and "hold" take a second and lead
// from 0 to 100, 200 and 300; "long" takes four seconds.
struct ClipStage : SampleFolder {
    Stage stage;
    Templates templates{folder + "/content"};
    Ref<Node> node;
    Ref<ClipPlayer> player;
    Ref<Hearer> hearer;

    ClipStage() {
        write("content/clips/moves.xml", R"(<clips>
            <clip name="once"><key time="0" at="0 0 0"/> <key time="1" at="100 0 0" way="straight"/></clip>
            <clip name="loop" end="loop"><key time="0" at="0 0 0"/> <key time="1" at="200 0 0" way="straight"/></clip>
            <clip name="hold" end="hold"><key time="0" at="0 0 0"/> <key time="1" at="300 0 0" way="straight"/></clip>
            <clip name="long"><key time="0" at="0 0 0"/> <key time="4" at="400 0 0" way="straight"/></clip>
        </clips>)");
        make("<ClipPlayer clips='moves'/>");
    }
    // Builds another node and lets node, player and hearer refer to it. The node before stays in
    // the stage, so a case can keep its player and borrow from it.
    void make(const std::string& inside) {
        // The constructor takes t0, so a case's own first template is t1, the name that its error
        // message carries.
        const std::string name = "t" + std::to_string(made++);
        templates.load(name, "<node name='n'>" + inside + "<Hearer/></node>");
        node = templates.copy(name, stage.root());
        player = node->component<ClipPlayer>();
        hearer = node->component<Hearer>();
    }
    // Runs whole frames only: time that is no multiple of `frame` is rounded up to one more. The
    // small margin keeps a rounding rest from adding a frame, as when 1.2 is taken in two steps of
    // 0.6.
    void pass(float seconds, float frame = 0.25f) {
        for (; seconds > 1e-4f; seconds -= frame)
            stage.frame(frame);
    }
    // "once 25 AB": what plays, where the node is, what was called; "-" when nothing plays
    std::string told() {
        // Adding 0.5 before the cut to int rounds to the nearest unit, so 74.9999 reads 75. The
        // place is told whether or not something plays.
        return (player->isPlaying() ? player->current()->name : "-") + " " + std::to_string(int(node->localPosition().x + 0.5f))
               + (hearer->heard.empty() ? "" : " " + hearer->heard);
    }
    int made = 0;
};
}  // namespace

TEST_CASE("how clips follow each other") {
    struct Case {
        std::string what;
        std::function<void(ClipStage&, ClipPlayer&)> act;
        const char* told;
    };
    // After t seconds "once" and "long" stand at 100 t, "loop" at 200 t and "hold" at 300 t;
    // pass() takes steps of a quarter second unless told otherwise.
    const Case cases[] = {
        {"a clip that plays once ends by itself and leaves its last pose",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(1);
         },
         "- 100"},
        {"a loop begins anew and loses no time",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("loop");
             // Four frames of 0.625 make 2.5 seconds. The second frame ends at 1.25, and the 0.25
             // beyond the loop's end goes into the next round; so the clip comes to stand at 0.5,
             // the node at 100.
             s.pass(2.5f, 0.625f);
         },
         "loop 100"},
        {"one that holds counts as playing",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("hold");
             s.pass(3);
         },
         "hold 300"},
        {"played again, a clip goes on",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             p.play("once");
             s.pass(0.25f);
         },
         "once 75"},
        {"restarted, it begins anew",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             p.restart("once");
             s.pass(0.25f);
         },
         "once 25"},
        {"after its end it begins anew",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(2);
             p.play("once");
             s.pass(0.25f);
         },
         "once 25"},
        {"so it does after another",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             p.play("loop");
             p.play("once");
             s.pass(0.25f);
         },
         "once 25"},
        {"unless it was told where to begin",
         [](ClipStage& s, ClipPlayer& p) {
             // A time set on a clip that isn't playing is kept by the next play(): 0.5 and 0.25
             // give 75.
             p.state("once")->setTime(0.5f);
             p.play("once");
             s.pass(0.25f);
         },
         "once 75"},
        {"the queued one gets what is left of the frame",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             p.queue("loop");
             // The second frame reaches 1.2. "once" uses 0.4 of it up to its end, and the
             // remaining 0.2 goes to the loop: 0.2 of 200 is 40.
             s.pass(1.2f, 0.6f);
         },
         "loop 40"},
        {"several may wait, one clip several times",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             p.queue("once");
             p.queue("once");
             p.queue("loop");
             s.pass(2.5f);
         },
         "once 50"},
        {"and the last of them comes",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             p.queue("once");
             p.queue("once");
             p.queue("loop");
             s.pass(3.25f);
         },
         "loop 50"},
        {"queued while nothing plays, it starts at once",
         [](ClipStage& s, ClipPlayer& p) {
             p.queue("once");
             s.pass(0.25f);
         },
         "once 25"},
        {"a loop gives way at the end of its round",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("loop");
             s.pass(1.5f);
             p.queue("once");
             s.pass(0.75f);
         },
         "once 25"},
        {"a held pose gives way at once",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("hold");
             s.pass(2);
             p.queue("once");
             s.pass(0.25f);
         },
         "once 25"},
        {"playing drops what was queued",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             p.queue("loop");
             // The clip isn't restarted, yet the queue is emptied: "once" runs out at 100 and no
             // loop follows.
             p.play("once");
             s.pass(2);
         },
         "- 100"},
        {"so does stopping, and the pose stays",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             p.queue("loop");
             s.pass(0.5f);
             p.stop();
             s.pass(2);
         },
         "- 50"},
        {"speed 0 freezes it, and it counts as playing",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             p.setSpeed(0);
             s.pass(2);
         },
         "once 50"},
        {"and it goes on from there",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             p.setSpeed(0);
             s.pass(2);
             p.setSpeed(1);
             s.pass(0.25f);
         },
         "once 75"},
        {"a still pose",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("hold");
             s.pass(1);
             // At speed 0 the clip still becomes the current one and its first pose is shown, so
             // the node comes back from 300 to 0.
             p.restart("once", 0);
             s.pass(1);
         },
         "once 0"},
        {"a frozen clip lets nothing follow",
         [](ClipStage& s, ClipPlayer& p) {
             p.restart("once", 0);
             p.queue("loop");
             s.pass(9);
         },
         "once 0"},
        {"speed -1 runs from the end backwards",
         [](ClipStage& s, ClipPlayer& p) {
             // With a negative speed, restart() begins at the clip's end: 1 less 0.25 is 0.75.
             p.restart("once", -1);
             s.pass(0.25f);
         },
         "once 75"},
        {"and ends at the start",
         [](ClipStage& s, ClipPlayer& p) {
             p.restart("once", -1);
             s.pass(2);
         },
         "- 0"},
        {"turned round on its way, it goes back from there",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("long");
             s.pass(2);
             p.setSpeed(-2);
             s.pass(0.25f);
         },
         "long 150"},
        {"a speed lasts until it is set again",
         [](ClipStage& s, ClipPlayer& p) {
             p.restart("long", 2);
             s.pass(3);
             // The speed of 2 given to restart() still holds after the clip has ended, so one
             // second leads to time 2.
             p.play("long");
             s.pass(1);
         },
         "long 200"},
        {"its end can be changed",
         [](ClipStage& s, ClipPlayer& p) {
             p.state("once")->end = ClipEnd::Loop;
             p.play("once");
             s.pass(1.25f);
         },
         "once 25"},
        {"what has ended lets the node go",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(1);
             // "once" ended in the frame before. If the player still wrote its last pose, the node
             // would go back to 100.
             s.node->setLocalPosition({7, 0, 0});
             s.pass(1);
         },
         "- 7"},
        {"a missing clip changes nothing",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             CHECK(!p.play("none"));
             s.pass(0.25f);
         },
         "once 25"},
        {"a cross-fade leads from the old place into the new clip",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(1);
             p.fadeTo("loop", 1);
             s.pass(0.5f);
         },
         "loop 100"},
        {"queued with one, it begins after the end",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             // Half a second after the end, "hold" stands at 150 and the old place is 100, so half
             // a fade gives 125.
             p.queue("hold", 1);
             s.pass(1.5f);
         },
         "hold 125"},
        {"hiding ends what plays once",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("once");
             s.pass(0.5f);
             s.node->setActive(false);
             s.node->setActive(true);
             s.pass(0.25f);
         },
         "- 50"},
        {"and lets a loop go on",
         [](ClipStage& s, ClipPlayer& p) {
             p.play("loop");
             s.pass(0.5f);
             s.node->setActive(false);
             // The three hidden seconds don't count: 0.5 before and 0.25 after give 0.75 of 200.
             s.pass(3);
             s.node->setActive(true);
             s.pass(0.25f);
         },
         "loop 150"},
        {"what is played while hidden starts when shown",
         [](ClipStage& s, ClipPlayer& p) {
             s.node->setActive(false);
             p.play("once");
             s.pass(3);
             s.node->setActive(true);
             s.pass(0.25f);
         },
         "once 25"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        ClipStage stage;
        c.act(stage, *stage.player);
        CHECK(stage.told() == c.told);
    }
}

TEST_CASE("when a clip's events fire") {
    // `player` holds attributes added to a ClipPlayer with play='once', which starts by itself
    // unless the row switches autoPlay off.
    struct Case {
        std::string what, player;
        std::function<void(ClipStage&, ClipPlayer&)> act;
        const char* told;
    };
    // Events go by their time, not their place in the text. One that lies where a frame ends and
    // the next begins belongs to a single frame, and one past the clip's length, as 7 in a clip of
    // one second, fires at its end.
    const Case cases[] = {
        {"in their order, all that are due in one frame", "event='0.6 B; 0.1 A; 0.9 C'", [](ClipStage& s, ClipPlayer&) { s.pass(0.95f, 0.95f); },
         "once 95 ABC"},
        {"one on a frame's border fires once", "event='0.25 A; 0.5 B'", [](ClipStage& s, ClipPlayer&) { s.pass(0.75f); }, "once 75 AB"},
        {"those at the start and at the end, and past it", "event='0 A; 1 B; 7 C'", [](ClipStage& s, ClipPlayer&) { s.pass(3); }, "- 100 ABC"},
        {"the end's events see it playing", "event='1 A'",
         [](ClipStage& s, ClipPlayer& p) {
             // The clip is over only after its last events were called: in the callback it still
             // plays and stands at exactly 1, while told() shows "-" afterwards.
             s.hearer->then = [&](char) {
                 CHECK(p.isPlaying("once"));
                 CHECK(p.current()->time() == 1);
             };
             s.pass(1);
         },
         "- 100 A"},
        {"backwards in the other order", "event='0.2 A; 0.8 B' autoPlay='false'",
         [](ClipStage& s, ClipPlayer& p) {
             p.restart("once", -1);
             s.pass(2);
         },
         "- 0 BA"},
        {"each round of a loop has its own", "event='0 A; 1 B'",
         [](ClipStage& s, ClipPlayer& p) {
             p.state("once")->end = ClipEnd::Loop;
             // One frame covers two and a half rounds. At each end B comes first, then the A that
             // begins the next round: A, B A, B A, and the clip is left at 0.5.
             s.pass(2.5f, 2.5f);
         },
         "once 50 ABABA"},
        {"none for a still pose until it moves", "event='0 A' autoPlay='false'",
         [](ClipStage& s, ClipPlayer& p) {
             p.restart("once", 0);
             s.pass(1);
         },
         "once 0"},
        {"a jump leaves out what lies between", "event='0.2 A; 0.7 B'",
         [](ClipStage& s, ClipPlayer& p) {
             p.current()->setTime(0.5f);
             s.pass(0.5f);
         },
         "- 100 B"},
        {"one that plays another clip drops the rest", "event='0.2 A; 0.2 B'",
         [](ClipStage& s, ClipPlayer& p) {
             // Both events are due in the first frame; A's call changes the clip, so B is dropped.
             // The loop begins with the next frame, which takes it to 0.25 and the node to 50.
             s.hearer->then = [&](char) { p.play("loop"); };
             s.pass(0.5f);
         },
         "loop 50 A"},
        {"the last one may play what follows", "event='1 A'",
         [](ClipStage& s, ClipPlayer& p) {
             s.hearer->then = [&](char) { p.play("loop"); };
             s.pass(1.25f);
         },
         "loop 50 A"},
        {"one that starts the same clip anew, too", "event='0.5 A; 0.5 B'",
         [](ClipStage& s, ClipPlayer& p) {
             s.hearer->then = [&](char) {
                 // Only the first call restarts the clip. That happens in the second frame, and
                 // the third takes the new run to 25; B belonged to the run that was cut off.
                 if (s.hearer->heard.size() == 1)
                     p.restart("once");
             };
             s.pass(0.75f);
         },
         "once 25 A"},
        {"one that hides the node ends the clip", "event='0.2 A; 0.2 B'",
         [](ClipStage& s, ClipPlayer&) {
             // Hiding ends a clip that plays once, here before the frame's pose is set: the node
             // is still at 0, and B isn't called.
             s.hearer->then = [&](char) { s.node->setActive(false); };
             s.pass(0.5f);
         },
         "- 0 A"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        ClipStage stage;
        stage.make("<ClipPlayer clips='moves' play='once' " + c.player + "/>");
        c.act(stage, *stage.player);
        CHECK(stage.told() == c.told);
    }
    ClipStage stage;  // one that destroys everything
    stage.make("<ClipPlayer clips='moves' play='once' event='0.2 A; 0.2 B'/>");
    // The node is destroyed from within the event's call, in the first of four frames; the other
    // three run on without it, and the ref to its player must be empty afterwards.
    stage.hearer->then = [&](char) { stage.node->destroy(); };
    stage.pass(1);
    CHECK(!stage.player);
}

TEST_CASE_FIXTURE(ClipStage, "the default clip starts each time the node is shown, unless that is switched off") {
    make("<ClipPlayer clips='moves' play='once'/>");
    pass(0.5f);
    node->setActive(false);
    node->setActive(true);
    pass(0.25f);
    CHECK(told() == "once 25");
    player->autoPlay = false;
    node->setActive(false);
    node->setActive(true);
    CHECK(told() == "- 25");
}
TEST_CASE_FIXTURE(ClipStage, "a template gives each clip its own end and events") {
    make("<ClipPlayer clips='moves'><clip name='once' end='loop' event='0.5 A'/> <clip name='long' event='1 B'/></ClipPlayer>");
    // The inner clip elements change clips of the file; they neither add a clip nor change the
    // order.
    CHECK(player->names() == std::vector<std::string>{"once", "loop", "hold", "long"});
    player->play("once");
    pass(1.25f);
    CHECK(told() == "once 25 A");
    player->play("long");
    pass(1);
    // The A comes from "once"; the hearer's letters are not cleared in between.
    CHECK(told() == "long 100 AB");
}
TEST_CASE_FIXTURE(ClipStage, "an event whose operation nobody has is a mistake of the template") {
    make("<ClipPlayer event='1 FlyToTheMoon'/>");
    REQUIRE(templates.errors.size() == 1);
    CHECK(templates.errors[0].starts_with("t1.xml:1: event=\"1 FlyToTheMoon\" should be times with operations that exist"));
}
TEST_CASE_FIXTURE(ClipStage, "clips can be asked while hidden, taken from another player, and are gone with it") {
    const Ref<ClipPlayer> other = player;
    make("<ClipPlayer/>");
    node->setActive(false);
    player->add("borrowed", *other->state("long"));
    player->add("from file", "moves", "once");
    CHECK(player->length("borrowed") == 4);
    CHECK(player->state(1)->name == "from file");
    player->add("from file", "moves", "hold");  // the same name again: its place, another clip
    CHECK(player->count() == 2);
    CHECK(player->state(1)->end == ClipEnd::Hold);
    const Ref<ClipState> state = player->state("borrowed");
    player->destroy();
    stage.frame();
    CHECK(!state);
    CHECK(warnings.empty());
}
TEST_CASE_FIXTURE(ClipStage, "the interface's clips ignore the scale of time") {
    stage.keepRealTime(stage.root());
    make("<ClipPlayer clips='moves' play='once'/>");
    // With a scale of 0 the game's own time stands still, so only real time can bring the clip to
    // 50.
    stage.timeScale = 0;
    pass(0.5f);
    CHECK(told() == "once 50");
}
TEST_CASE_FIXTURE(ClipStage, "clips that play allocate nothing") {
    make("<ClipPlayer clips='moves' play='loop' event='0.5 A'/>");
    pass(2);
    // The first two seconds let everything that grows on first use settle. Clearing keeps the
    // string from growing further: the second stretch writes two letters, just as the first did.
    hearer->heard.clear();
    const long before = allocations;
    pass(2);
    CHECK(allocations == before);
}
