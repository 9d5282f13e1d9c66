#include "engine/scene/Type.h"
#include "tests/engine/ExpectedFaults.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(SceneFixture, "what was destroyed reads as none, and calling it ends only the callback") {
    static Ref<Teller> kept;
    Node &a = make("a", nullptr, true), &b = make("b", nullptr, true);
    kept = a.component<Teller>();
    teller(b).onStep = [](Teller& self) {
        kept->tell("still");
        self.tell("on");
    };
    a.destroy();
    CHECK(!kept);
    CHECK(!stage.find("a"));
    stage.frame();  // in this frame the memory is there
    told();
    const ExpectedFaults expected(1);
    stage.frame();
    CHECK(told() == "b.fixed b.interface b.frame b.late ");
}
TEST_CASE_FIXTURE(SceneFixture, "showing creates all, then enables what is still shown; started comes before the first step") {
    Node& panel = make("panel");
    Node& inner = make("inner", &panel, true);
    teller(panel).onCreated = [&](Teller&) { inner.setActive(false); };
    panel.setActive(true);
    CHECK(told() == "panel.created inner.created panel.enabled ");
    Teller::story += "refresh ";
    stage.frame(0.02);
    CHECK(told() == "refresh panel.started panel.fixed panel.interface panel.frame panel.late ");
    inner.setActive(true);
    panel.setActive(false);
    CHECK(told() == "inner.enabled panel.disabled inner.disabled ");
}
TEST_CASE_FIXTURE(SceneFixture, "a component may destroy its own node, go on, and be replaced by one of the same name") {
    Node& old = make("panel", nullptr, true);
    stage.frame();
    teller(old).onStep = [&](Teller& self) {
        self.node().destroy();
        make("panel", nullptr, true);
        self.tell("on");
    };
    told();
    stage.frame(0.001);
    CHECK(told() == "panel.frame panel.disabled panel.removed panel.created panel.enabled panel.on panel.started panel.late ");
    CHECK(stage.root().children().count() == 1);
    CHECK(stage.find("panel").get() != &old);
}
TEST_CASE_FIXTURE(SceneFixture, "what is hidden and shown again within one frame keeps its steps") {
    Node &outer = make("outer", nullptr, true), &node = make("n", &outer, true);
    stage.frame();
    node.setActive(false);
    node.setActive(true);
    told();
    stage.frame(0.001);
    stage.frame(0.001);
    CHECK(told() == "outer.frame n.frame outer.late n.late outer.frame n.frame outer.late n.late ");
}
// A component without steps.
struct Doorbell : Component {
    int rings = 0;
    void started() override { ++rings; }
    static void describe(Description<Doorbell>& d) { d.plain(); }
};
// Such a panel used to stay without its started() for good, and without its steps.
TEST_CASE_FIXTURE(SceneFixture, "what was hidden before its first step starts when it is shown again") {
    Node& node = make("n", nullptr, true);
    const Ref<Doorbell> bell = node.add<Doorbell>();
    node.setActive(false);
    SUBCASE("in a later frame") {
        stage.frame(0.001);
        node.setActive(true);
    }
    SUBCASE("in the middle of the same one") {
        teller(make("other", nullptr, true)).onFixed = [&](Teller&) { node.setActive(true); };
        stage.frame(0.02);
    }
    told();
    stage.frame(0.001);
    CHECK(bell->rings == 1);
    CHECK(told().find("n.frame") != std::string::npos);
}
TEST_CASE_FIXTURE(SceneFixture, "children may come and go while they are walked") {
    for (const char* name : {"a", "b", "c", "d"})
        make(name);
    std::string seen;
    for (Node& node : stage.root().children()) {
        seen += node.name;
        if (node.name == "a") {
            node.destroy();
            stage.root().child("b")->destroy();
            make("e");
        }
    }
    CHECK(seen == "acd");
}
TEST_CASE_FIXTURE(SceneFixture, "a message reaches every component that knows it, with at most one argument") {
    Node& node = make("n", nullptr, true);
    node.add<Teller>();
    told();
    node.send("Ring");
    node.send("NobodyKnowsIt");
    node.send("Say", "hello");
    node.send("Count", 7);
    CHECK(told() == "n.rang n.rang hello hello 7 7 ");
    const ExpectedFaults expected(2);
    node.send("Count", "seven");
}
TEST_CASE_FIXTURE(SceneFixture, "a walk over components may destroy what comes later") {
    Node& top = make("top", nullptr, true);
    for (const char* name : {"a", "b", "c"})
        make(name, &top, true);
    told();
    top.eachBelow<Teller>([&](Teller& each) {
        each.Ring();
        if (each.node().name == "a")
            top.child("b")->destroy();
    });
    CHECK(told() == "top.rang a.rang b.disabled b.removed c.rang ");
}
TEST_CASE("every class is described once") {
    for (const std::string& mistake : Type::finish())
        FAIL_CHECK(mistake);
}
