/*
 * Takes a fighter through an attack frame by frame: Attack() sets the state, runUp() brings him to
 * his target, strike() lands the blows, and after the last strike he is put back home.
 * isAttackState says that an attack is under way, startAttack that he has arrived. A skill of his
 * own also holds isAttackState, but stops the stepping until finishSkill() is called from outside.
 */
#include "game/battle/arena/BattleRoleBase.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"

// Both places are taken once, at rest: each attack ends at the first, and each shake is an offset
// from the second, so shakes don't add up.
void BattleRoleBase::created() {
    initPosition = node().worldPosition();
    originalPos = camTransform->localPosition();
}

void BattleRoleBase::SetModelControl(Node& roleTrans, HeroId hero, std::string_view data, Ref<Node> pet) {
    takeFigure(roleTrans, hero, data);
    // Without a clip player the list of times stays empty, and strikes then land no blows.
    if (modelControl->ani)
        keyFrameTimes = attackKeyFrame.GetKeyFrameTimes(*modelControl->ani, modelControl->standAttackName);
    if (pet)
        takePet(*pet);
}

void BattleRoleBase::Attack(int strikes) {
    attackCount = strikes;
    isAttackState = true;
    startAttack = false;
    modelControl->playRun();
}

// A pet's skill leaves the flags alone, so it doesn't hold up its master's attack.
void BattleRoleBase::PlaySkill(bool isPetSkill) {
    if (!isPetSkill)
        isAttackState = playSkill = true;
    else if (petControl)
        petControl->PlayBattleAttack();
}

void BattleRoleBase::frameStep(float dt) {
    shakeCamera(dt);
    if (isAttackState && !playSkill)
        startAttack ? strike(dt) : runUp(dt);
}

// A fighter who doesn't shake the camera leaves it alone, or he would undo the other one's shake.
void BattleRoleBase::shakeCamera(float dt) {
    if (shake <= 0)
        return;
    shake -= dt * decreaseFactor;
    // In the frame in which the shake runs out the offset is 0, which puts the camera back
    // exactly.
    camTransform->setLocalPosition(originalPos + Vec3{0, shake > 0 ? Random::current().inBall().y * shakeAmount : 0, 0});
}

void BattleRoleBase::runUp(float dt) {
    const Point target = moveTarget->worldPosition();
    // Taken from his home, not from where he is, so the direction doesn't flip when he passes the
    // target. The dot product below then drops to 0 or less, and he is set onto the target.
    const Vec3 way = normalised(target - initPosition);
    node().setWorldPosition(node().worldPosition() + way * (moveSpeed * dt));
    if (dot(way, target - node().worldPosition()) > 0)
        return;
    node().setWorldPosition(target);
    startAttack = true;
    startStrike();
}

void BattleRoleBase::startStrike() {
    curAttackTime = 0;
    curAttackIndex = 0;
    modelControl->PlayBattleAttack();
    // Counted at the start of a strike: with Attack(2) the count is 1 during the first and 0
    // during the second, after which he goes home.
    --attackCount;
}

void BattleRoleBase::strike(float dt) {
    curAttackTime += dt;
    // A loop, because one long frame can pass several hit times; the index makes each of them hit
    // once per strike.
    for (; curAttackIndex < keyFrameTimes.size() && curAttackTime >= keyFrameTimes[curAttackIndex]; ++curAttackIndex)
        OnHurt();
    if (modelControl->isPlaying())
        return;
    if (attackCount > 0)
        return startStrike();
    node().setWorldPosition(initPosition);
    modelControl->PlayStand();
    // Cleared before OnFinished(), so that an override may start the next attack there.
    isAttackState = false;
    OnFinished();
}

void BattleRoleBase::describe(Description<BattleRoleBase>& d) {
    FIELDS(d, moveSpeed, attackKeyFrame, fTargetScale, camTransform, shakeAmount, decreaseFactor);
}
