#pragma once
#include "engine/base/Ease.h"
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"

enum class Repeat { Once, Loop, PingPong };
constexpr const char* namesOf(Repeat) { return "once loop pingPong"; }

// A change from one value to another: where a node lies, how large it is, how its widget looks.
// The derived classes name what changes; this one alone is a clock with an end.
//
// It runs while it is switched on, so a template's tween plays by itself unless it says on="false".
// One that runs once switches itself off at its end, in either direction, and then calls `finished`.
// There the value is exactly `to` (or `from`), never an interpolated one: rules compare it.
// Its first step counts whole: after `duration` seconds it is at its end, also for a timed call made with it.
//
// `begin` of the derived classes starts a fresh change from the present value. It takes the place of any
// that runs there and changes the same thing; those that a template wrote keep their values and handlers.
class Tween : public Component {
public:
    float duration = 1, delay = 0;  // seconds; the delay passes at each start, and nothing is changed in it
    Ease ease = Ease::Line;
    Repeat repeat = Repeat::Once;
    Handlers finished;  // a method may take the Tween&

    void play();                           // towards `to` from where it stands; at the end already, it ends again
    void playBack();                       // towards `from`
    void rewind();                         // to `from`, at once; goes on from there if it runs
    void restart();                        // from `from`
    void stop() { switchOn(false); }       // the value stays
    static void restartBelow(Node& node);  // every tween of that node and of those below it

    void animationStep(float dt) override;
    static void describe(Description<Tween>& d);

protected:
    virtual void apply(float) {}  // 0 is `from`, 1 is `to`; may lie beyond them

    // For `begin`: the tween of kind T that code uses on this node, not started yet.
    template <class T> static T& fresh(Node& node, float seconds, Ease ease, float delay) {
        T* own = nullptr;
        for (Component* component : node.parts())
            if (component->alive() && component->is(typeOf<T>)) {
                T& tween = static_cast<T&>(*component);
                if (tween.byCode)
                    own = &tween;
                else
                    tween.stop();
            }
        if (!own)
            own = node.add<T>().get();
        own->reset(seconds, ease, delay);
        return *own;
    }

private:
    void reset(float seconds, Ease ease, float delay);
    void show();
    void end();
    float at = 0, waited = 0;  // seconds; while it swings, up to twice the duration
    bool forward = true, byCode = false;
};

// Exactly the ends at 0 and 1
template <class V> V between(const V& from, const V& to, float t) { return t == 1 ? to : t == 0 ? from : mix(from, to, t); }
