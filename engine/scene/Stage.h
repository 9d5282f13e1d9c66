#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Component.h"

// Acts after all fixed steps of the components, before the routines that wait for one.
class FixedStepListener {
public:
    virtual void afterFixedStep() = 0;

protected:
    ~FixedStepListener() = default;
};

// The tree of all nodes, the clocks and the order of a frame. The game owns one; a test makes its own.
//
// A frame: input steps → fixed steps of game time, 50 a second → interface steps of real time, 50 a
// second → frame steps → late steps → timed calls and routines by due time → animation steps →
// drawing → what was destroyed is freed.
class Stage : public Current<Stage> {
public:
    Stage();
    ~Stage();

    Node& root() { return *top; }
    Ref<Node> find(std::string_view name) const;  // the first shown node of that name
    void listen(FixedStepListener* listener) { fixedStepListener = listener; }
    void keepRealTime(Node& node);  // clips, tweens and particles below it ignore timeScale

    void frame(double realSeconds = 1.0 / 60) {
        step(realSeconds);
        finish();
    }
    void step(double realSeconds);  // all but drawing and freeing
    void finish();

    // What moved in the last fixed or interface step stands between its last two places while `drawing` runs.
    template <class Work> void drawn(Work drawing) {
        standBetweenSteps();
        drawing();
        standAfterStep();
    }

    static constexpr float FIXED_STEP = 0.02f;
    float timeScale = 1;      // 0 stops game time only
    bool holdsClips = false;  // Animation steps on game time stand still, while all other steps and timed calls go on.
    double gameTime = 0, interfaceTime = 0;
    float frameSeconds = 0;   // of game time, in this frame
    unsigned fixedSteps = 0;  // so far
    float drawnPart = 1;      // of the last fixed step: below 1 only while drawn() runs
private:
    friend class Node;
    friend class Component;
    enum Phase { Input, Fixed, Interface, Frame, Late, Animate, PHASES };
    struct Pending;
    struct Inner;
    void step(Phase phase, float dt, float realTime = 0);
    void step(Phase phase, std::size_t first, std::size_t last, float dt, float realTime);
    void startNew();
    void runFixedSteps(double dt);
    void runInterfaceSteps(double real);
    void runDue(bool fixedStep);
    void resume(Pending& pending);
    void standBetweenSteps();
    void standAfterStep();
    Node* top;
    Inner* inner;
    FixedStepListener* fixedStepListener = nullptr;
};
