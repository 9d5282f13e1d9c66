/*
 * Moves a clock, `at`, through the duration and hands its eased share to apply(), which derived
 * classes turn into a value. play() and playBack() set the direction and switch the component on;
 * animationStep() then waits out the delay, advances the clock and, unless the tween repeats,
 * finishes in end().
 */
#include "engine/widgets/Tween.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float ROUNDING = 0.0005f;  // seconds: frames never add up exactly

void Tween::play() {
    // A running tween only changes direction and doesn't begin its delay anew.
    if (!on())
        waited = 0;
    forward = true;
    switchOn(true);
}
void Tween::playBack() {
    if (!on())
        waited = 0;
    forward = false;
    switchOn(true);
}
void Tween::rewind() {
    at = waited = 0;
    forward = true;
    apply(0);
}
void Tween::restart() {
    rewind();
    play();
}
void Tween::restartBelow(Node& node) {
    node.eachBelow<Tween>([](Tween& tween) { tween.restart(); });
}
void Tween::reset(float seconds, Ease how, float wait) {
    byCode = true;
    duration = seconds;
    ease = how;
    delay = wait;
    repeat = Repeat::Once;
    finished.clear();
    at = waited = 0;
    forward = true;
    switchOn(true);
}

void Tween::animationStep(float dt) {
    if (waited < delay) {
        waited += dt;
        if (waited < delay - ROUNDING)
            return;
        // What the frame has left after the delay counts: with a delay of 0.1 and frames of 0.04,
        // the third step moves the clock by 0.02.
        dt = max(waited - delay, 0.0f);
        waited = delay;
    }
    at += forward ? dt : -dt;
    if (repeat != Repeat::Once) {
        const float round = max(duration, ROUNDING) * (repeat == Repeat::Loop ? 1 : 2);
        // Rounding down also wraps a clock that runs backwards: with Loop and a duration of 1,
        // -0.1 becomes 0.9.
        at -= std::floor(at / round) * round;
        show();
    } else if (forward ? at >= duration - ROUNDING : at <= ROUNDING)
        end();
    else
        show();
}
void Tween::show() {
    const float part = at / max(duration, ROUNDING);
    apply(eased(ease, part > 1 ? 2 - part : part));
}
void Tween::end() {
    at = forward ? duration : 0;
    apply(forward ? 1 : 0);
    // Stops before the handlers run, so that one of them can start the tween again.
    stop();
    finished.call(*this);
}

void Tween::describe(Description<Tween>& d) {
    FIELDS(d, duration, delay, ease, repeat, finished);
    d.message("Play", &Tween::play);
    d.message("PlayBack", &Tween::playBack);
    d.message("Rewind", &Tween::rewind);
    d.message("Restart", &Tween::restart);
    d.message("Stop", &Tween::stop);
}
