#pragma once
#include "engine/scene/Component.h"
#include "game/abilities/ModelClips.h"
#include "game/core/Ids.h"
#include <array>

class AudioSource;
class ClipPlayer;
class Drawable;

// Drives the figure of a hero: which clip he plays for what, with which weapon, what of him is seen, how he
// blinks when he is hurt, his sounds, and the figure that stands in for him when he dies. It stands on the
// node that holds the figure. Missing parts and clips are passed over.
//
//     control.SetFigure(*item.prefab, hero);          // made by RoleModelManager, RoleFigure::Run
//     control.InitSound();                            // in a run
//     control.SetWeaponId(tier);
//     control.Initalization(hasWing);
//
// Clips play once unless the file says that they loop; a jump holds its last pose, which counts as playing.
class ModelControl : public Component, public ModelClips {
public:
    HeroId hero;
    Ref<ClipPlayer> ani, wingAni;  // the figure's; the wing's while it is shown

    // Parts of the figure that are shown and hidden, as its description names them
    Ref<Node> wing, wingVisible, wingInvisible, handEffect;
    std::vector<Ref<Node>> wingParticles, heroVisible, heroInvisible;
    std::vector<Ref<Node>> weapon, weaponInvisible;                    // entry i is of tier i + 1
    std::vector<std::vector<Ref<Node>>> weaponEffect;                  // by weapon
    std::array<std::vector<std::vector<Ref<Node>>>, 3> enchantEffect;  // by weapon, then by stage

    void SetFigure(Node& figure, HeroId hero);  // below this node; reads its description
    void InitSound();
    void SetWeaponId(int tier, bool forceFullEnchant = false);
    void Initalization(bool hasWing);
    int GetWeaponId() const { return weaponId; }
    int tiers() const { return int(weapon.size()) + 1; }
    // The tier's entry of a list; the last one when the list is shorter, empty when there is none.
    const std::string& of(const std::vector<std::string>& byTier) const;
    const std::string& drawn(const std::vector<std::string>& variants) const;  // one of the tier's, each as often

    // Clips
    void PlayAnimation(const std::string& name);  // goes on when it plays already
    void PlayAndQueue(const std::string& name, const std::string& next);
    float GetAniamtionTimeAndPlay(const std::string& name);  // from its start; answers its length
    bool isPlaying() const;                                  // any
    bool isPlaying(const std::string& name) const;
    float length(const std::string& name) const;  // seconds; 0 for a clip he hasn't
    void playRun();
    void playJump();
    void PlayJumpGround();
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
    void PlayChange();  // and what he plays while he is transformed
    void PlayWin() { PlayAnimation(winName); }
    bool HasJumpShift() const;                // has clips for a lane change now
    float PlayShift(bool isLeft, bool play);  // seconds of that clip
    void crossFade(const std::string& name);
    void StopPlay();
    void PauseAnimation();  // every clip freezes; asked again it does nothing
    void ResumeAnimation();
    bool CheckWingAnimation(const std::string& name) const;
    void PlayBattleAttack();
    void PlayQte() { PlayNianBossQte(qteName); }
    void PlayQteFailed() { PlayAnimation(failedName); }
    void PlayNianBossQte(const std::string& name);
    void SetPlayQteSpeed(const std::string& name, float speed);  // holds through a pause
    float GetSkillCameraSelectedTime() const;
    void PlaySkillCameraSelected();
    void SetChastAnimationName();  // his clips are those of the thief he chases, too

    // Looks
    void VisibleClothes(bool isVisible, bool forceFullEnchant);  // false: see-through
    void HideWeaponEnchantEffect();
    void ShowWing(bool forceShow);  // as long as the hero's wing has a value

    // Hurt and death
    void SetPlayerHurt();  // blinks for two seconds, in which nothing hurts him
    void HurtLogic(float dt);
    void ResetPlayerHurt();
    bool ShowHurtEffect() const { return showHurtEffect; }
    float EnableRagdoll();  // he is replaced by one who falls; seconds of that clip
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

    static void describe(Description<ModelControl>& d);

private:
    int variant(const std::vector<std::string>& names) const;
    void restart(const std::string& name);
    void setSpeeds(float speed);
    const std::string& closeUpPose() const;
    void showWing(bool shown);
    void showFigure(bool seen);
    bool ShowWeaponEnchantEffect(int weaponIndex, bool forceFullEnchant);

    int weaponId = 0, jumpId = 0, slideId = 0;
    bool showHurtEffect = false, isPauseAnimation = false;
    float hurtTime = 0;
    std::vector<Ref<Drawable>> renderers;  // all that is seen of him
    Ref<Node> ragdoll;                     // who has fallen in his place
    Ref<AudioSource> hitWallSound, slideSound, fallSound, runSound, attackSound, skillSound, hitSound, changeSound, winSound;
};
