/*
 * Chooses and plays a figure's clips by name for the present weapon tier. Most requests look up a
 * name with of or variant and end in PlayAnimation, which also drives the wings when they have a
 * clip of that name. Jump and slide remember which variant was drawn, so that later calls fit it.
 * Blinking after a hit runs beside the clips and needs HurtLogic to be called with the time
 * passed.
 */
#include "game/abilities/ModelControl.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"

static constexpr float BLINK_TIME = 2, BLINK_PHASE = 0.15f;

const std::string& ModelControl::of(const std::vector<std::string>& byTier) const {
    static const std::string NONE;
    // A tier beyond the list takes its last name: tier 3 of two names gives the second. The static
    // empty name lets a reference be returned for an empty list.
    return byTier.empty() ? NONE : byTier[std::size_t(min(weaponId, int(byTier.size()) - 1))];
}
// An entry of the present tier, each row as often.
int ModelControl::variant(const std::vector<std::string>& names) const {
    // The names lie row by row with one entry per tier. With 3 tiers, six names and tier 1, row 0
    // gives index 1 and row 1 gives index 4; fewer names than tiers give 0.
    const int rows = int(names.size()) / tiers();
    return rows > 0 ? weaponId + tiers() * Random::current().range(0, rows) : 0;
}

const std::string& ModelControl::drawn(const std::vector<std::string>& variants) const {
    const std::size_t at = std::size_t(variant(variants));
    // For an empty list the index is 0 and out of range, so of supplies the empty name.
    return at < variants.size() ? variants[at] : of(variants);
}

void ModelControl::Initalization(bool) {
    // Clears a pause left from before, so that the clips run at normal speed again.
    ResumeAnimation();
    if (!ani)
        return;
    for (const std::string& name : jumpName)
        if (const Ref<ClipState> jump = ani->state(name))
            jump->end = ClipEnd::Hold;
}
void ModelControl::InitSound() {}
void ModelControl::SetWeaponId(int tier, bool) { weaponId = tier; }

void ModelControl::PlayAnimation(const std::string& name) {
    // A clip that is already running goes on, so this may be called in every step without starting
    // it over. An empty name means that there is no such clip.
    if (!ani || name.empty() || ani->isPlaying(name))
        return;
    ani->restart(name);
    if (CheckWingAnimation(name))
        wingAni->restart(name);
}
bool ModelControl::isPlaying() const { return ani && ani->isPlaying(); }
bool ModelControl::isPlaying(const std::string& name) const { return ani && ani->isPlaying(name); }
// Unknown clips have length 0, which the other length queries here pass on.
float ModelControl::length(const std::string& name) const { return ani && ani->has(name) ? ani->length(name) : 0; }
void ModelControl::playRun() { PlayAnimation(of(runName)); }
void ModelControl::playJump() {
    // Goes through the present tier's entry in each row. If one of them is playing, nothing new is
    // drawn and jumpId still names the running jump.
    for (std::size_t i = std::size_t(weaponId); i < jumpName.size(); i += std::size_t(tiers()))
        if (isPlaying(jumpName[i]))
            return;
    jumpId = variant(jumpName);
    if (!jumpName.empty())
        PlayAnimation(jumpName.at(std::size_t(jumpId)));
}
void ModelControl::PlayJumpGround() {
    // Takes the landing at the same index as the jump, so the two lists must be in the same order;
    // a missing entry plays nothing.
    if (std::size_t(jumpId) < jumpGroundName.size())
        PlayAnimation(jumpGroundName[std::size_t(jumpId)]);
}
void ModelControl::playSlide() {
    // Kept for slideLength, which must measure the variant that was drawn here.
    slideId = variant(slipeName);
    if (!slipeName.empty())
        PlayAnimation(slipeName.at(std::size_t(slideId)));
}
float ModelControl::slideLength() const { return std::size_t(slideId) < slipeName.size() ? length(slipeName[std::size_t(slideId)]) : 0; }
void ModelControl::PlayAttack() { PlayAnimation(of(attackName)); }
void ModelControl::PlayStand() { PlayAnimation(of(standName)); }
void ModelControl::PlaySelected() { PlayAnimation(of(selectedName)); }
void ModelControl::PlaySkill() { PlayAnimation(skillName); }
void ModelControl::PlayFlyStart() { PlayAnimation(flyStartName); }
void ModelControl::PlayFly() { PlayAnimation(flyName); }
void ModelControl::PlayFlyGround() { PlayAnimation(flyGroundName); }
float ModelControl::GetKeyFlyGroundTime() const { return KeyFrame{flyKeyFrame, flyTotalFrame}.of(length(flyGroundName)); }
void ModelControl::PlaySpeedUp() { PlayAnimation(speedUpName); }
void ModelControl::PlayChange() { PlayAnimation(changeName); }
void ModelControl::PlayWin() { PlayAnimation(winName); }
bool ModelControl::HasJumpShift() const { return !of(turnLeftName).empty() && !of(turnRightName).empty(); }
float ModelControl::PlayShift(bool isLeft, bool play) {
    const std::string& name = of(isLeft ? turnLeftName : turnRightName);
    // Goes round PlayAnimation so that a second shift to the same side starts over. With play off,
    // only the length is asked for.
    if (play && ani)
        ani->restart(name);
    return length(name);
}
void ModelControl::crossFade(const std::string& name) {
    // Unlike PlayAnimation it doesn't ask whether the clip is already playing.
    if (ani && !name.empty())
        ani->fadeTo(name);
    if (CheckWingAnimation(name))
        wingAni->fadeTo(name);
}
void ModelControl::StopPlay() {
    if (ani)
        ani->stop();
    if (wingAni)
        wingAni->stop();
}
void ModelControl::PauseAnimation() {
    if (isPauseAnimation || !ani)
        return;
    // The flag lets only the first call change the speed; at speed 0 the clip keeps its position
    // until ResumeAnimation.
    isPauseAnimation = true;
    ani->setSpeed(0);
}
void ModelControl::ResumeAnimation() {
    if (!isPauseAnimation || !ani)
        return;
    isPauseAnimation = false;
    ani->setSpeed(1);
}
bool ModelControl::CheckWingAnimation(const std::string& name) const { return wingAni && wingAni->has(name); }
void ModelControl::PlayQte() {}
void ModelControl::PlayQteFailed() {}
void ModelControl::PlayNianBossQte(const std::string&) {}
void ModelControl::SetPlayQteSpeed(const std::string&, float) {}
float ModelControl::GetSkillCameraSelectedTime() const { return length(of(selectedName)); }
void ModelControl::PlaySkillCameraSelected() { PlaySelected(); }
void ModelControl::SetChastAnimationName() {}

void ModelControl::VisibleClothes(bool, bool) {}
void ModelControl::HideWeaponEnchantEffect() {}
void ModelControl::ShowWing(bool) {}
void ModelControl::StopParticles() {}

void ModelControl::showFigure(bool seen) {
    // Switches the models and not their nodes, so the clips go on while the figure is unseen.
    if (ani)
        ani->node().eachBelow<Model>([seen](Model& model) { model.switchOn(seen); });
}
void ModelControl::SetPlayerHurt() {
    showHurtEffect = true;
    // Another hit during the blinking starts the full time anew.
    hurtTime = 0;
}
void ModelControl::HurtLogic(float dt) {
    if (!showHurtEffect)
        return;
    // Even phases hide and odd ones show: hidden from 0 to 0.15 seconds, seen until 0.3, then
    // hidden again.
    showFigure(int(hurtTime / BLINK_PHASE) % 2 == 1);
    hurtTime += dt;
    if (hurtTime >= BLINK_TIME)
        ResetPlayerHurt();
}
void ModelControl::ResetPlayerHurt() {
    // Shows the figure only if it was blinking, so that one hidden for another reason stays
    // hidden.
    if (showHurtEffect)
        showFigure(true);
    showHurtEffect = false;
}
float ModelControl::EnableRagdoll(bool) {
    // Plays the clip for dying and returns its length, whatever the argument; no physics is
    // involved.
    PlayAnimation(of(deadName));
    return length(of(deadName));
}
void ModelControl::DisableRagdoll() { StopPlay(); }

// The sound calls from here on have empty bodies and play nothing.
void ModelControl::AttackSound() {}
void ModelControl::HitWallSound() {}
void ModelControl::FallSound() {}
void ModelControl::HitSound() {}
void ModelControl::JumpSound() {}
void ModelControl::WinSound() {}
void ModelControl::ChangeSound() {}
void ModelControl::SkillSound() {}
void ModelControl::StopSkillSound() {}

// A pointer to a member inherited from ModelClips has that base's type; this converts it, so that
// field gets pointers to members of ModelControl throughout.
template <class V> static V ModelControl::* own(V ModelClips::*member) { return member; }
void ModelControl::describe(Description<ModelControl>& d) {
    using T = ModelClips;
    d.field("ani", &ModelControl::ani).field("runName", own(&T::runName)).field("attackName", own(&T::attackName))
        .field("selectedName", own(&T::selectedName)).field("standName", own(&T::standName))
        .field("turnLeftName", own(&T::turnLeftName)).field("turnRightName", own(&T::turnRightName))
        .field("jumpName", own(&T::jumpName)).field("jumpGroundName", own(&T::jumpGroundName))
        .field("slipeName", own(&T::slipeName)).field("randomRunName", own(&T::randomRunName))
        .field("speedUpName", own(&T::speedUpName)).field("winName", own(&T::winName)).field("deadName", own(&T::deadName));
}
