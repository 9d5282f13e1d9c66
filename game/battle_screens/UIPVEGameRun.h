#pragma once
#include "engine/base/Vec.h"
#include "game/battle/rules/BattleEvents.h"
#include "game/battle/rules/BattleSetup.h"
#include "game/battle_screens/PVEUIBlood.h"
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

class ArenaSkillVO;
class DamageNumbers;
class Tween;
struct BeginQTE;
struct PetEquipeStatusChangeEvent;
struct QTEResultEvent;
struct WeaponUpgradeEvent;

// The display of a battle: blood bars, damage numbers, six skill buttons and the tap targets that answer the boss's
// attacks. It opens the fight with a warning, and guides the player through his first one (UIPVEGameRunGuide.cpp).
//
// It is hidden during the pause and kept between battles. It follows the battle also while it is hidden, and
// ignores all events while no battle is loaded.
class UIPVEGameRun : public GameScreen<UIPVEGameRun> {
public:
    static constexpr const char* Name = "UIPVEGameRun";
    static inline bool isBackSelectRole = false;  // the menus come back at the hero screen
    PVEUIBlood Blood_Boss, Blood_Role1, Blood_Role2;

    static void Show();  // for a new battle; open() only brings it back
    void OnClickUseRole1Skill1() { useHeroSkill(0, 0); }
    void OnClickUseRole1Skill2() { useHeroSkill(0, 1); }
    void OnClickUseRole2Skill1();
    void OnClickUseRole2Skill2() { useHeroSkill(1, 1); }
    void OnClickUsePet1Skill() { usePetSkill(0); }
    void OnClickUsePet2Skill() { usePetSkill(1); }
    static void OnClickUseSkill(int id, EAttackType type, int skillIndex);
    static void SetBtnIntoCDState(ArenaSkillVO& bt);
    void OnPause();
    void OnClose() override { OnPause(); }
    void OnClickCrit();
    void CritHide();
    void WarningHide();
    void BloodAndBtShow();
    int weaponSlot() const { return save_RoleArrayIndex; }  // of the hero whose weapon was offered last

    // The opening and the guide
    void TeachLogic();
    Routine TeachLogicStart();
    void TeachShow(std::string_view which, std::string_view info);
    Routine TeachFinishGameStart();
    Routine TeachUseSkill(bool b);
    void TeachSkillFingerToDead();
    void hideHitFinger();

    // Tap targets
    void createQTE(Vec3 position, const CallBack_Void& callBack);
    void CreateFinish();
    static void SendAgainstBoss(bool result);

    void setUp() override;
    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<UIPVEGameRun>& d);

private:
    static bool isBattleLoaded();
    void ShowPage();
    void SetBtnRoleMethod(int slot);
    void SetBtnPetMethod(int slot);
    ArenaSkillVO& heroButton(int slot, int skill) const;
    bool answers(const ArenaSkillVO& button) const;
    void useHeroSkill(int slot, int skill);
    void usePetSkill(int slot);
    void fire(ArenaSkillVO& button, const char* event, int id, EAttackType type, int skillIndex);
    void fillBar(int side, int blood);
    void OnArenaBloodListener(ArenaBloodEvent& evt);
    void OnEvent_Upgrade(WeaponUpgradeEvent& evt);
    void OnPetChangeEvent(PetEquipeStatusChangeEvent& evt);
    void OnGetPVEResult(PVEUIEvent& evt);
    void OnShowQTE(BeginQTE& evt);
    void OnGetQTEResult(QTEResultEvent& evt);

    Ref<ArenaSkillVO> Role1Skill1, Role1Skill2, Role2Skill1, Role2Skill2, Pet1Skill, Pet2Skill;
    Ref<Node> Role1BtPanel, Role2BtPanel, Warning, btnPause, QTEContainer;
    Ref<DamageNumbers> numbers;
    Ref<Tween> Crit, BloodView, TeachSkillFinger;
    Ref<Node> teachGroup, manGroup, womanGroup, TeachSkillMask, TeachSkillHitFinger, targetAdvice;
    Ref<Label> manLabel, womanLabel;
    std::string QTEPrefab;
    Vec3 LeftClickPos{-100, 0, 0}, RightClickPos{100, 0, 0};

    BattlePlayerModel team[BattleSetup::HEROES];
    int save_RoleArrayIndex = 0;
    bool isTeachFristEnterPVEUI = false;  // the teaching battle is behind the player
    bool isOnTeachSkill = false;          // the guide waits for the assisting hero's first skill
    bool isOpening = false;               // the warning was cut short by the pause, or still shows
    bool missedTarget = false;            // the last one, so the next explains itself; also in the next battle
};
