#include "game/prompts/NoteUnlockRoleFloatUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/prompts/NoteBuyWeaponUI.h"
#include "game/sdk/ServerData.h"
#include "game/ui/UIManager.h"
#include "game/ui/animations/NimAnimation.h"

void NoteUnlockRoleFloatUI::created() { GameEventDispatcher::addListener(this, &NoteUnlockRoleFloatUI::OnStateChange); }

std::string NoteUnlockRoleFloatUI::FindContainerPanel() const {
    const Ref<Node> panel = UIManager::instance->GetContainerPanel(node());
    return panel ? panel->name : "";
}

// On the map it gives its place to the boss's button.
void NoteUnlockRoleFloatUI::CheckNeedNoteUnlockRole() {
    const bool suggested = DataController::instance && DataController::instance->noteWeaponId > 0;
    const bool displaced = ServerData::GetBoolParam("isOpenBossActivity", false) && FindContainerPanel() == ModelLevel_Gamelevel::Name;
    if (suggested && !displaced && RunChoice::current().kind != RunChoice::HolidayBoss)
        Show();
    else
        Hide(true);
}

void NoteUnlockRoleFloatUI::Show() {
    NimAnimation& anima = *badge->component<NimAnimation>();
    if (!badge->active() || anima.mStatus == AnimaStatus::HIDE || anima.mStatus == AnimaStatus::OUTRO)
        anima.startIntro();
    spLogo->setPicture(ItemManager::instance->GetItem(DataController::instance->noteWeaponId).spriteName);
}

void NoteUnlockRoleFloatUI::Hide(bool force) {
    NimAnimation& anima = *badge->component<NimAnimation>();
    if (force)
        badge->setActive(false);
    else if (anima.mStatus == AnimaStatus::SHOW || anima.mStatus == AnimaStatus::INTRO)
        anima.startOutro();
}

void NoteUnlockRoleFloatUI::OnClickToUnlockRole() {
    NimUIInterface::instance->setGameRunPause(GameDataManager::status() != GameStatus::Menu, this);
    NoteBuyWeaponUI::Show(WeaponId(DataController::instance->noteWeaponId), {this, &NoteUnlockRoleFloatUI::OnBackFromUnLockRole});
}

// A pause screen or a detour holds the run by itself.
void NoteUnlockRoleFloatUI::OnBackFromUnLockRole() { NimUIInterface::instance->setGameRunPause(false, this); }

void NoteUnlockRoleFloatUI::describe(Description<NoteUnlockRoleFloatUI>& d) {
    CHILDREN(d, badge, spLogo);
    MESSAGES(d, OnClickToUnlockRole);
}
