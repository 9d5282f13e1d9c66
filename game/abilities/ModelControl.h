#pragma once
#include "game/abilities/ModelClips.h"
#include "engine/scene/Component.h"

class ClipPlayer;
class ClipState;

// Drives the figure of a hero: which clip he plays for what, with which weapon, what of him is seen, how he
// blinks when he is hurt, his sounds, and the figure that stands in for him when he dies. It stands on the
// node that holds the figure. Missing parts and clips are passed over.
//
// Clips play once unless the file says that they loop; a jump holds its last pose, which counts as playing.
class ModelControl : public Component, public ModelClips {
public:
    Ref<ClipPlayer> ani, wingAni;                      // the figure's; the wing's while it is shown
    Ref<Node> wing, handEffect;
    std::vector<Ref<Node>> weapon;                     // entry i is of tier i + 1

    void Initalization(bool isPlayer);
    void InitSound();
    void SetWeaponId(int tier, bool forceFullEnchant = false);
    int GetWeaponId() const { return weaponId; }
    int tiers() const { return int(weapon.size()) + 1; }
    // The tier's entry of a list; the last one when the list is shorter, empty when there is none.
    const std::string& of(const std::vector<std::string>& byTier) const;
    const std::string& drawn(const std::vector<std::string>& variants) const;  // one of the tier's, each as often

    // Clips
    void PlayAnimation(const std::string& name);       // goes on when it plays already
    bool isPlaying() const;                            // any
    bool isPlaying(const std::string& name) const;
    float length(const std::string& name) const;       // seconds; 0 for a clip he hasn't
    void playRun();
    void playJump();
    void PlayJumpGround();
    void playSlide();                                  // `SlideId` tells which variant
    int SlideId() const { return slideId; }
    float slideLength() const;
    void PlayAttack();
    void PlayStand();
    void PlaySelected();
    void PlaySkill();
    void PlayFlyStart();
    void PlayFly();
    void PlayFlyGround();
    float GetKeyFlyGroundTime() const;                 // from the landing clip's start until his feet touch the road
    void PlaySpeedUp();
    void PlayChange();                                 // and what he plays while he is transformed
    void PlayWin();
    bool HasJumpShift() const;                         // has clips for a lane change now
    float PlayShift(bool isLeft, bool play);           // seconds of that clip
    void crossFade(const std::string& name);           // on the wing, too, when it has the clip
    void StopPlay();
    void PauseAnimation();                             // every clip freezes; asked again it does nothing
    void ResumeAnimation();
    bool CheckWingAnimation(const std::string& name) const;
    void PlayQte();
    void PlayQteFailed();
    void PlayNianBossQte(const std::string& name);
    void SetPlayQteSpeed(const std::string& name, float speed);
    float GetSkillCameraSelectedTime() const;
    void PlaySkillCameraSelected();
    void SetChastAnimationName();

    // Looks
    void VisibleClothes(bool isVisible, bool forceFullEnchant);        // false: see-through
    void HideWeaponEnchantEffect();
    void ShowWing(bool forceShow);
    void StopParticles();

    // Hurt and death
    void SetPlayerHurt();                              // blinks for two seconds, in which nothing hurts him
    void HurtLogic(float dt);
    void ResetPlayerHurt();
    bool ShowHurtEffect() const { return showHurtEffect; }
    float EnableRagdoll(bool isHitWall);               // seconds of the death clip
    void DisableRagdoll();

    // Sounds, if sound is on
    void AttackSound();
    void HitWallSound();
    void FallSound();
    void HitSound();
    void JumpSound();
    void WinSound();
    void ChangeSound();
    void SkillSound();
    void StopSkillSound();

    static void describe(Description<ModelControl>& d);
private:
    int variant(const std::vector<std::string>& names) const;
    void showFigure(bool seen);
    int weaponId = 0, jumpId = 0, slideId = 0;
    bool showHurtEffect = false, isPauseAnimation = false;
    float hurtTime = 0;
};
