#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/basics/ParticleManager.h"
#include "game/core/Ids.h"
#include "game/runner/figure/HeroSound.h"
#include "game/runner/figure/ModelClips.h"
#include "game/runner/skills/SkillInfo.h"
#include <array>

class ClipPlayer;
class ClipState;
class Drawable;

// Drives the figure of a hero: which clip he plays for what, with which weapon, what of him is seen, how he
// blinks when he is hurt, his sounds, and the figure that stands in for him when he dies. It stands on the
// node that holds the figure. Missing parts and clips are passed over.
//
//     control.SetFigure(*item.prefab, hero);          // made by RoleModelManager, RoleFigure::Run
//     control.InitSound();                            // in a run
//     control.SetWeaponId(tier);
//     control.Initalization(isPlayer);
//
// A template that names a hero, <ModelControl figureOf="101" tier="3"/>, does all that by itself.
//
// Clips play once unless the file says that they loop; a jump holds its last pose, which counts as playing.
class ModelControl : public Component, public ModelClips {
public:
    HeroId hero;
    Ref<ClipPlayer> ani, wingAni;  // the figure's; the wing's while it is shown
    Ref<ClipState> curAniState;    // of the clip last passed to PlayAnimation
    std::vector<SkillInfo> characterSkill;

    // Parts of the figure that are shown and hidden, as its description names them
    Ref<Node> wing, wingVisible, wingInvisible, handEffect;
    std::vector<Ref<Node>> wingParticles, heroVisible, heroInvisible;
    std::vector<Ref<Node>> weapon, weaponInvisible;                    // entry i is of tier i + 1
    std::vector<std::vector<Ref<Node>>> weaponEffect;                  // by weapon
    std::array<std::vector<std::vector<Ref<Node>>>, 3> enchantEffect;  // by weapon, then by stage

    void SetFigure(Node& figure, HeroId hero, std::string_view description = {});  // below this node; reads its description
    void InitSound();
    void SetWeaponId(int tier, bool forceFullEnchant = false);
    void Initalization(bool isPlayer);            // false: a battle's rival, whose level decides about the wing
    int weaponTier() const { return weaponId; }   // 0: no weapon
    int GetWeaponId() const { return weaponId; }  // despite its name, the tier and no item id
    int tiers() const { return int(weapon.size()) + 1; }
    // The tier's entry of a list; the last one when the list is shorter, empty when there is none.
    const std::string& of(const std::vector<std::string>& byTier) const;
    const std::string& drawn(const std::vector<std::string>& variants) const;  // one of the tier's, each as often

    // Clips
    void PlayAnimation(const std::string& name);  // goes on when it plays already
    void PlayAndQueue(const std::string& name, const std::string& next);
    float GetAniamtionTimeAndPlay(const std::string& name);  // from its start; returns its length
    bool isPlaying() const;                                  // any
    bool isPlaying(const std::string& name) const;
    float length(const std::string& name) const;  // seconds; 0 for a clip he hasn't
    void playRun();
    void playJump();
    void PlayJumpGround();
    bool CheckJumpState() const;
    int JumpId() const { return jumpId; }
    void PlayTurnLeft() { PlayAnimation(of(turnLeftName)); }
    void PlayTurnRight() { PlayAnimation(of(turnRightName)); }
    void playSlide();  // `SlideId` tells which variant
    int SlideId() const { return slideId; }
    float slideLength() const;
    void PlayAttack();
    void PlayStand() { PlayAnimation(of(standName)); }
    void PlaySelected() { PlayAnimation(of(selectedName)); }
    void PlaySkill() { PlayAndQueue(skillName, of(runName)); }
    void PlayFlyStart() { PlayAnimation(flyStartName); }
    void PlayFly() { PlayAnimation(flyName); }
    void PlayFlyGround() { PlayAnimation(flyGroundName); }
    float GetKeyFlyGroundTime() const;  // from the landing clip's start until his feet touch the road
    void PlaySpeedUp() { PlayAnimation(speedUpName); }
    void PlayChange() { PlayAndQueue(changeName, changeStayName); }
    void PlayWin() { PlayAnimation(winName); }
    bool HasJumpShift() const;                // has clips for a lane change now
    float PlayShift(bool isLeft, bool play);  // seconds of that clip
    void crossFade(const std::string& name);
    void StopPlay();
    void PauseAnimation();  // freezes every clip; a second call does nothing
    void ResumeAnimation();
    bool CheckWingAnimation(const std::string& name) const;
    void PlayBattleAttack();
    void PlayBattleSelected() { PlayAndQueue(of(selectedName), of(standName)); }
    void PlayAttackSelected(float speed);
    float GetAttackSelectedTime() const { return length(selectName); }
    float GetQteTime() const { return length(qteName); }
    void PlayQte() { PlayNianBossQte(qteName); }
    void PlayQteFailed() { PlayAnimation(failedName); }
    void PlayNianBossQte(const std::string& name);
    void pose(const std::string& name);                          // holds the first frame of that clip
    void SetPlayQteSpeed(const std::string& name, float speed);  // the boss sets it again after a pause
    float GetSkillCameraSelectedTime() const;
    void PlaySkillCameraSelected();
    void SetChastAnimationName();  // his clips are those of the thief he chases, too

    // Looks
    void VisibleClothes(bool isVisible, bool forceFullEnchant);  // false: see-through
    void HideWeaponEnchantEffect();
    bool ShowWeaponEnchantEffect(int weaponIndex, bool forceFullEnchant = false);
    void OnWeaponEnchanted(int weaponIndex) { ShowWeaponEnchantEffect(weaponIndex); }  // the message of WeaponEnchantListener
    static void setEnchantEffectState(const std::vector<Ref<Node>>& stage, bool shown);
    void SetUIVisible() { VisibleClothes(true, false); }
    void PlayParticles(Ref<Node> object, bool loop);  // in place of those it started before
    void StopParticles();
    void ShowWing(bool forceShow);  // as long as the hero's wing has a value
    void showWing(bool shown);      // whatever its value

    // Hurt and death
    void SetPlayerHurt();  // blinks for two seconds, in which nothing hurts him
    void HurtLogic(float dt);
    void ResetPlayerHurt();
    bool ShowHurtEffect() const { return showHurtEffect; }
    bool IsObjectVisible() const;                  // in this phase of the blink
    Ref<ClipState> EnableRagdoll(bool isHitWall);  // a falling figure replaces him; returns its clip
    void DisableRagdoll();

    // Sounds, if sound is on
    void AttackSound();
    void HitWallSound();
    void FallSound();
    void HitSound();
    void WinSound();
    void ChangeSound();
    void SkillSound();
    void StopSkillSound();
    void StopChangeSound();
    void ShiftSound();  // of a change of lanes, unless he is doing something louder

    void created() override;
    static void describe(Description<ModelControl>& d);

private:
    int variant(const std::vector<std::string>& names) const;
    void restart(const std::string& name);
    void setSpeeds(float speed);
    const std::string& closeUpPose() const;
    void showFigure(bool seen);

    int weaponId = 0;  // a tier, see above
    int jumpId = 0, slideId = 0;
    int figureOf = 0;  // the item id of a hero whose figure it makes by itself
    ParticleManager::List particles;
    bool showHurtEffect = false, isPauseAnimation = false;
    float hurtTime = 0;
    std::vector<Ref<Drawable>> renderers;  // all that is seen of him
    Ref<Node> ragdoll;                     // the falling figure in his place
    HeroSound hitWallSound, slideSound, fallSound, runSound, attackSound, skillSound, hitSound, changeSound, winSound;
    SoundClip shiftSound;
};
