#pragma once
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include <functional>

// Tells everything that happens to it, in order, and lets a test act in the middle of a callback.
struct Teller : Component {
    static inline std::string story;
    std::string word;
    std::function<void(Teller&)> onCreated, onEnabled, onFixed, onInterface, onStep, onRing;
    void tell(const char* what) { story += node().name + "." + what + " "; }
    void created() override {
        tell("created");
        if (onCreated)
            onCreated(*this);
    }
    void enabled() override {
        tell("enabled");
        if (onEnabled)
            onEnabled(*this);
    }
    void started() override { tell("started"); }
    void disabled() override { tell("disabled"); }
    void removed() override { tell("removed"); }
    void fixedStep(float) override {
        tell("fixed");
        if (onFixed)
            onFixed(*this);
    }
    void interfaceStep(float) override {
        tell("interface");
        if (onInterface)
            onInterface(*this);
    }
    void frameStep(float) override {
        tell("frame");
        if (onStep)
            onStep(*this);
    }
    void lateStep(float) override { tell("late"); }
    void Ring() {
        tell("rang");
        if (onRing)
            onRing(*this);
    }
    void Say(const std::string& what) { story += what + " "; }
    void Count(int number) { story += std::to_string(number) + " "; }
    void breakIt() { Ref<Teller>()->Ring(); }
    Routine wait(const char* name) {
        tell(name);
        AWAIT(nextFrame());
        tell(name);
        AWAIT(seconds(1));
        tell("end");
    }
    struct Grip {  // lets go when its routine ends
        Teller& owner;
        ~Grip() { owner.tell("let"); }
    };
    Routine hold() {
        Grip grip{*this};
        AWAIT(seconds(100));
    }
    Routine nested() {
        AWAIT(inner(true));
        tell("caught?");
    }
    Routine inner(bool) {
        AWAIT(nextFrame());
        breakIt();
    }
    void go(Routine routine) { run(std::move(routine)); }
    using Component::after;
    using Component::cancel;
    using Component::endRoutines;
    using Component::pending;
    static void describe(Description<Teller>& d);
};

// A stage with templates of its own and an empty story.
struct SceneFixture {
    Stage stage;
    Templates templates{"content"};
    SceneFixture() { Teller::story.clear(); }
    Node& make(const char* name, Node* parent = nullptr, bool active = false);
    static Teller& teller(Node& node) { return *node.component<Teller>(); }
    static int rings() {  // of all tellers, since the story began
        int n = 0;
        for (std::size_t at = 0; (at = Teller::story.find("rang", at)) != std::string::npos; ++at)
            ++n;
        return n;
    }
    std::string told() { return std::exchange(Teller::story, ""); }
};
