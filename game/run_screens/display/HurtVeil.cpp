#include "game/run_screens/display/HurtVeil.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include <cmath>

static constexpr float TIME = 2.5f, WAVES = 1.5f;  // seconds in all; it fades, comes back and fades
static constexpr float FAINTEST = 0.2f;
static constexpr float FADES = 0.2f;  // the last seconds

void HurtVeil::enabled() {
    left = 0;
    hurtSp->node().setActive(false);
}
void HurtVeil::show() {
    left = TIME;
    flickers = true;
    hurtSp->alpha = 1;
    hurtSp->node().setActive(true);
}
void HurtVeil::showSteady() {
    show();
    flickers = false;
}
void HurtVeil::animationStep(float dt) {
    if (left <= 0)
        return;
    left -= dt;
    const float wave = std::fmod((TIME - left) / TIME * WAVES, 1.0f);  // 0 and 1: full, between them faint
    hurtSp->alpha = (flickers ? mix(FAINTEST, 1.0f, std::abs(2 * wave - 1)) : 1) * min(left / FADES, 1.0f);
    if (left <= 0)
        hurtSp->node().setActive(false);
}

void HurtVeil::describe(Description<HurtVeil>& d) { CHILDREN(d, hurtSp); }
