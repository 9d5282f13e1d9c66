#include "game/run_screens/display/HurtVeil.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include <cmath>

static constexpr float TIME = 2.5f;           // seconds in all
static constexpr float SWING = 200 / 255.0f;  // of its alpha, in each third of them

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
    const float thirds = 3 * (TIME - left) / TIME, swung = SWING * std::fmod(thirds, 1.0f);
    if (flickers)
        hurtSp->alpha = int(thirds) == 1 ? swung : 1 - swung;  // fades out, in and out again
    if (left <= 0)
        hurtSp->node().setActive(false);
}

void HurtVeil::describe(Description<HurtVeil>& d) { CHILDREN(d, hurtSp); }
