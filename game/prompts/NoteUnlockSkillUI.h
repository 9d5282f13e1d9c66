#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
#include <map>
class CentredRow;
class Label;
class Sprite;
struct WeaponUpgradeEvent;

// Tells of a weapon's skill and offers the one step that leads to it. It closes when any weapon is improved.
// Opened from a run, it holds the run while it is shown. The callback comes when the player refuses.
class NoteUnlockSkillUI : public GameScreen<NoteUnlockSkillUI> {
public:
    static constexpr const char* Name = "NoteUnlockSkillUI";

    static void Show(WeaponId weapon, const CallBack_Void& callback, bool isFromGameRun);
    void Ungrade() { deal(false); }
    void Back();
    void Refuse() { Back(); }
    void OnClose() override { Back(); }

    void setUp() override;
    void disabled() override;
    void refresh() override;
    static void describe(Description<NoteUnlockSkillUI>& d);

private:
    void RefreshSkillPage();
    void deal(bool force);
    void OnUpgradeEvent(WeaponUpgradeEvent& event);
    void OnTopUp(WeaponTopUpEvent& event);

    WeaponId mWeapon;
    WeaponUpgradeStep mCurStep = WeaponUpgradeStep::Step_None;
    std::map<WeaponId, int> rateMaps;  // the share of all players who are said to have each weapon
    CallBack_Void onCloseEvt;
    Ref<Label> labTitle, labDesc, labTime, labPower, labWeapon, labRate, labButtonMsg, labPayAnnotate;
    Ref<Sprite> spSkill, spWeapon;
    Ref<CentredRow> face;  // of the main button
};
