#include "tests/engine/ExpectedFaults.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(SceneFixture, "game time stands still at scale 0, interface time goes on") {
    Node& node = make("n", nullptr, true);
    stage.frame();
    told();
    teller(node).after(0.01f, &Teller::Ring);
    stage.timeScale = 0;
    stage.frame(0.04);
    CHECK(told() == "n.interface n.interface n.frame n.late ");
    stage.timeScale = 1;
    for (int i = 0; i < 60; ++i)
        stage.frame();
    CHECK(stage.gameTime == doctest::Approx(1 + 1 / 60.0));
    std::size_t fixed = 0;
    for (std::size_t at = 0; (at = Teller::story.find("fixed", at)) != std::string::npos; ++at)
        ++fixed;
    CHECK(fixed == 50);
}
TEST_CASE_FIXTURE(SceneFixture, "hiding ends routines but not timed calls; what starts in a frame isn't resumed in it") {
    Node& node = make("n", nullptr, true);
    Teller& t = teller(node);
    t.onStep = [](Teller& self) {
        self.go(self.wait("w"));
        self.onStep = nullptr;
    };
    told();
    stage.frame();
    CHECK(told() == "n.started n.frame n.w n.late ");
    stage.frame();
    CHECK(told().ends_with("n.late n.w "));
    t.after(0.5f, &Teller::Ring);
    node.setActive(false);
    told();
    for (int i = 0; i < 120; ++i)
        stage.frame();
    CHECK(told() == "n.rang ");
    t.after(0.1f, &Teller::Ring);
    CHECK(t.pending(&Teller::Ring));
    node.destroy();
    told();
    for (int i = 0; i < 20; ++i)
        stage.frame();
    CHECK(told() == "");
}
TEST_CASE_FIXTURE(SceneFixture, "timed calls and routines come by due time, and a nested routine's fault reaches its caller") {
    Teller &a = teller(make("a", nullptr, true)), &b = teller(make("b", nullptr, true));
    a.after(0.05f, &Teller::Ring);
    b.after(0.02f, &Teller::Ring);
    a.after(0.03f, &Teller::breakIt);
    a.cancel(&Teller::breakIt);
    stage.frame(0.001);
    told();
    stage.frame(0.1);
    CHECK(told().ends_with("b.late b.rang a.rang "));
    const ExpectedFaults expected(1);
    a.go(a.nested());
    stage.frame();
    stage.frame();
    CHECK(told().find("caught?") == std::string::npos);
}

TEST_CASE_FIXTURE(SceneFixture, "what a routine holds goes before the component whose routine it is") {
    Node& node = make("n", nullptr, true);
    teller(node).go(teller(node).hold());
    told();
    node.destroy();
    stage.frame();
    CHECK(told() == "n.disabled n.removed n.let ");
}

TEST_CASE_FIXTURE(SceneFixture, "cancelling ends every call of that method") {
    Teller& t = teller(make("n", nullptr, true));
    t.after(0.02f, &Teller::Ring);
    t.after(0.03f, &Teller::Ring);
    t.cancel(&Teller::Ring);
    CHECK(!t.pending(&Teller::Ring));
}

struct Walker : Component {
    Ref<Node> target;
    float way = 0;
    Routine patrol() {
        for (;;) {
            AWAIT(step());
            AWAIT(until([this] { return way > 0; }));
        }
    }
    Routine step() {
        AWAIT(nextFrame());
        way += 1;
    }
    void tick() { after(0.1f, &Walker::tick); }
    void started() override {
        run(patrol());
        tick();
    }
    void fixedStep(float dt) override { node().move({0, 0, dt}); }
    void frameStep(float) override {
        node().send("Pulse");
        node().send("Take", 3);
    }
    void Pulse() { way += 0.1f; }
    void Take(int n) { way += float(n); }
    static void describe(Description<Walker>& d);
};
void Walker::describe(Description<Walker>& d) { d.message("Pulse", &Walker::Pulse).message("Take", &Walker::Take); }

extern long allocations;  // counted in tests/main.cpp

TEST_CASE_FIXTURE(SceneFixture, "a steady frame allocates nothing") {
    for (int i = 0; i < 300; ++i) {
        Node* node = new Node;
        node->setParent(stage.root());
        node->add<Walker>();
    }
    for (int i = 0; i < 30; ++i)
        stage.frame();
    const long before = allocations;
    for (int i = 0; i < 60; ++i)
        stage.drawn([&] { stage.frame(); });
    CHECK(allocations == before);
}
