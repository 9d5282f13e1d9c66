#pragma once
#include "engine/scene/Node.h"

class Routine;
class Volume;
template <class T> class Description;

// One behaviour of a node. Override only what you need; each callback may show, hide, create and
// destroy anything, its own node too, and go on to its end. Only overridden steps cost anything.
class Component : public Object {
public:
    Node& node() const { return *owner; }
    const char* className() const;
    bool is(const Type* type) const;  // typeOf<Widget>: of that class or one derived from it
    bool on() const { return switchedOn; }
    void switchOn(bool on);                  // off: no steps and no enabled(); its methods can still be called
    bool inPlay() const { return running; }  // switched on, and its node is shown
    void destroy();

    virtual void created() {}  // once, inside the call that first shows the node; fields and references are set
    virtual void enabled() {}  // each time it comes into play, after every component of the subtree was created
    virtual void started() {}  // once, before the first step
    virtual void disabled() {}
    virtual void removed() {}  // once, inside destroy(), if it was ever created

    virtual void inputStep() {}           // each frame, before all else: reads what the player does
    virtual void fixedStep(float) {}      // 50 a second of game time
    virtual void interfaceStep(float) {}  // 50 a second of real time: moves on while the game is paused
    virtual void frameStep(float) {}      // each frame, game time
    virtual void lateStep(float) {}       // after every frameStep
    virtual void animationStep(float) {}  // after all rules: clips, particles, tweens. Real time below the interface's root

    virtual void volumeEntered(Volume&) {}  // after a fixed step, when a volume of this node met another (engine/world/Volume.h)
    virtual void volumeInside(Volume&) {}
    virtual void volumeLeft(Volume&) {}

    enum Callback : unsigned { INPUT = 1, FIXED = 2, INTERFACE = 4, FRAME = 8, LATE = 16, ANIMATION = 32, ENTERED = 64, INSIDE = 128, LEFT = 256 };
    bool overrides(Callback callback) const;

protected:
    // Timed calls run on game time, also while the node is hidden, and end with the component.
    template <class T> void after(float seconds, void (T::*operation)()) { schedule(seconds, erase(operation)); }
    template <class T> void cancel(void (T::*operation)()) { unschedule(erase(operation)); }
    template <class T> bool pending(void (T::*operation)()) const { return scheduled(erase(operation)); }

    // Runs at once to its first AWAIT; ends when the node is hidden or destroyed.
    void run(Routine routine);
    void endRoutines(const char* function = nullptr);  // those of that function, or all of this component

private:
    friend class Node;
    friend class Stage;
    friend class Loader;
    friend class Handlers;
    using Call = void (Component::*)();
    template <class T> static Call erase(void (T::*operation)()) { return static_cast<Call>(operation); }
    void schedule(float seconds, Call operation);
    void unschedule(Call operation);
    bool scheduled(Call operation) const;
    void create();
    void enable();
    void disable();

    Node* owner = nullptr;
    const Type* type = nullptr;
    bool switchedOn = true, wasCreated = false, wasStarted = false, running = false, listed = false;
};
