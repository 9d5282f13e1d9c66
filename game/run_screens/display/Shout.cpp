/*
 * Counts the time down in each animation step and takes the transparency from what is left.
 */
#include "game/run_screens/display/Shout.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"

void Shout::show() {
    left = seconds;
    alpha = 1;
    node().setActive(true);
    Tween::restartBelow(node());
}
void Shout::animationStep(float dt) {
    left -= dt;
    // With `fades` at 0.25 and 0.1 s left, alpha is 0.4.
    alpha = left < fades ? left / fades : 1;
    if (left > 0)
        return;
    // Hidden before the handlers run, so that one of them can call show() again without being
    // undone.
    hide();
    finished.call(*this);
}

void Shout::describe(Description<Shout>& d) { FIELDS(d, seconds, fades, finished); }
