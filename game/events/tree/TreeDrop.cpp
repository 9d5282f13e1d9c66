/*
 * Moves one drop from launch to fade. InitPos sets its start, ground line, launch and gravity,
 * mostly from random ranges, and hides it; StartMove shows it after the wait. From then on
 * fixedStep flies it, calls bounce at the ground and ends in fade. bounceFlag gates the steps, and
 * changeFlag keeps one landing from counting twice.
 */
#include "game/events/tree/TreeDrop.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"

static constexpr float UNITS = 640;  // of the canvas, in half its height
static constexpr float LEAST_POWER = 0.1f, LAST_BOUNCE_SPEED = 0.5f;
static constexpr float ITEM_SCALE = 2;

static float eitherSide(float most) { return Random::current().range(-most, most); }

void TreeDrop::InitPos(Vec3 parentPosFix, const std::string& spriteName, const std::string& atlas) {
    Random& random = Random::current();
    const bool item = !spriteName.empty();
    const Vec3 offset{float(random.range(BegPosOffSetXMin, BegPosOffSetXMax)), float(random.range(BegPosOffSetYMin, BegPosOffSetYMax)), 0};
    // An item lands at the far end of the range, a coin anywhere within it.
    const int lower = item ? EndPosOffSetYMax : random.range(EndPosOffSetYMin, EndPosOffSetYMax);
    node().setLocalPosition(parentPosFix + offset);
    // Changes the laid-out ground in place, so InitPos may run just once per drop; a second call
    // would shift it again.
    floor -= float(lower);
    if (item) {
        SpIcon->setPicture(spriteName, atlas);
        SpIcon->node().setLocalScale(ITEM_SCALE);
    }
    SpIcon->depth = lower / 2;  // what lands lower is nearer
    speed = random.range(LEAST_POWER, PowerMax);
    direction = Turn::degrees({0, 0, eitherSide(AngleMax) + eitherSide(AngleOffset)}) * Vec3{0, 1, 0};
    Gravity = GravitySet + eitherSide(GravityOffset);
    node().setActive(false);
    after(random.range(fWaitTimeMinBase1000, fWaitTimeMaxBase1000) / 1000, &TreeDrop::StartMove);
}

void TreeDrop::StartMove() {
    node().setActive(true);
    bounceFlag = true;
    tempCount = BounceCount;
}

void TreeDrop::fixedStep(float dt) {
    if (!bounceFlag)
        return;
    if (tempCount < 1)
        return fade();
    if (node().localPosition().y <= floor && !changeFlag)
        return bounce();
    dTime += dt;
    node().move((direction * speed + Vec3{0, Gravity * dTime, 0}) * (dt * UNITS));
    if (node().localPosition().y > floor)
        changeFlag = false;
    else if (changeFlag && speed * direction.y + Gravity * dTime < 0)
        fade();  // the bounce was too weak to clear the ground; it must not fall through
}

void TreeDrop::bounce() {
    // The speed gravity has built up since the last launch, cut by Damping: at gravity -6 after
    // 0.3 s with damping 0.6, 1.8 becomes 0.72. For a nearly upright launch that is above
    // LAST_BOUNCE_SPEED, so one bounce is used up; 0.5 or less upwards ends the bouncing at once.
    speed = -Gravity * dTime * (1 - Damping);
    dTime = 0;
    changeFlag = true;
    tempCount = speed * direction.y <= LAST_BOUNCE_SPEED ? 0 : tempCount - 1;
}

void TreeDrop::fade() {
    bounceFlag = false;
    tweenAlpha->play();
    tweenPos->play();
}

void TreeDrop::describe(Description<TreeDrop>& d) {
    CHILDREN(d, SpIcon);
    FIELDS(d, tweenAlpha, tweenPos, fWaitTimeMinBase1000, fWaitTimeMaxBase1000, BegPosOffSetXMin, BegPosOffSetXMax, BegPosOffSetYMin,
           BegPosOffSetYMax, EndPosOffSetYMin, EndPosOffSetYMax, floor, PowerMax, AngleMax, AngleOffset, GravitySet, GravityOffset, Damping,
           BounceCount);
    MESSAGES(d, DestroySelf);
}
