/*
 * Runs a node through a flight and then a fade that ends in its destruction. SetFlyParams stores
 * the flight and calls StartFly, which starts two tweens and a timer of the same length; the timer
 * leads through AnimationEnd to Disappear.
 */
#include "game/level_map/decorations/StarFlyController.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Shake.h"
#include "engine/widgets/Sprite.h"

static constexpr float GROWS_ABOVE = 0.4f;            // of its alpha; then it shrinks
static constexpr float SHRINKS = 5, SMALLEST = 0.1f;  // of its scale: a second, and to
static constexpr Vec3 SHAKE{0, 0, 90};                // degrees

void StarFlyController::SetFlyParams(Point postion, Ease type, float time, float wait, Vec3 Scale) {
    targetposition = postion;
    moveType = type;
    movetime = time;
    delay = wait;
    changescale = Scale;
    StartFly();
}
void StarFlyController::StartFly() {
    PositionTween::beginInWorld(node(), targetposition, movetime, moveType, delay);
    ScaleTween::begin(node(), changescale, movetime, moveType, delay);
    after(movetime + delay, &StarFlyController::AnimationEnd);
}
void StarFlyController::AnimationEnd() { run(Disappear()); }
Routine StarFlyController::Disappear() {
    while (icon->alpha > 0) {
        const float dt = Stage::current().frameSeconds;
        const Vec3 scale = node().localScale();
        icon->alpha -= dt;
        // Alpha falls by 1 a second. From alpha 1 and scale 1, the star grows to about 1.6 in 0.6
        // seconds, shrinks for about 0.3 to nearly 0.1, and keeps that size until it has faded.
        const float growth = icon->alpha > GROWS_ABOVE ? dt : scale.x - SHRINKS * dt > SMALLEST ? -SHRINKS * dt : 0;
        node().setLocalScale(scale + Vec3{growth, growth, 0});
        AWAIT(nextFrame());
    }
    node().destroy();
}
// The leading :: is needed because the method hides the class of the same name. The icon turns,
// not the node that flies.
void StarFlyController::Shake(float time) { ::Shake::turn(icon->node(), SHAKE, time); }

void StarFlyController::describe(Description<StarFlyController>& d) { FIELDS(d, icon); }
