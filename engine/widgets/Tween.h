#pragma once
#include "engine/base/Ease.h"
#include "engine/scene/Component.h"
#include "engine/scene/Handlers.h"

enum class Repeat { Once, Loop, PingPong };
constexpr const char* namesOf(Repeat) { return "once loop pingPong"; }

// Changes a value over time, from `from` to `to`. The derived classes say which one, such as a position or an alpha; by
// itself a Tween is a timer.
//
// It runs while it is switched on, so a tween in a template plays by itself unless it says on="false". With Repeat::Once
// it switches itself off at its end, in either direction, and then calls `finished`. The value is then exactly `to` (or
// `from`), so it can be compared. A timed call of the same duration finds the tween at its end.
//
// `begin` of a derived class starts a tween from the current value. It replaces a running one of the same kind on that
// node. Tweens of the template are only stopped, and keep their values and handlers.
class Tween : public Component {
public:
    float duration = 1, delay = 0;  // seconds; the delay applies to each start
    Ease ease = Ease::Line;
    Repeat repeat = Repeat::Once;
    Handlers finished;  // a handler may take the Tween&

    void play();                           // from the current value towards `to`; if it is there already, it ends at once
    void playBack();                       // towards `from`
    void rewind();                         // jumps to `from`, and goes on from there if it is running
    void restart();                        // rewinds and plays
    void stop() { switchOn(false); }       // the value stays
    static void restartBelow(Node& node);  // every tween of that node and of those below it

    void animationStep(float dt) override;
    static void describe(Description<Tween>& d);

protected:
    virtual void apply(float) {}  // 0 is `from`, 1 is `to`; some curves overshoot

    // For `begin`: the tween of type T that code uses on this node, restarted. Those of the template are stopped.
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
    float at = 0, waited = 0;  // seconds; `at` runs up to twice the duration with Repeat::PingPong
    bool forward = true, byCode = false;
};

// Interpolates; returns exactly `from` at 0 and `to` at 1.
template <class V> V between(const V& from, const V& to, float t) { return t == 1 ? to : t == 0 ? from : mix(from, to, t); }
