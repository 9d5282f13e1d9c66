#include "game/shop/UpgradeDetour.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/pets/UIPetMain.h"
#include "game/run_screens/GameRunUI.h"
#include "game/ui/UIManager.h"
#include "game/weapons/WeaponPropertyPanel.h"

CallBack_Void UpgradeDetour::makeWay(std::string_view page, const CallBack_Void& onBack) {
    const Ref<ModelLevel_Gamelevel> map =
        ModelLevel_Gamelevel::self && ModelLevel_Gamelevel::self->node().shown() ? ModelLevel_Gamelevel::self : nullptr;
    const bool inRun = GameRunUI::isOpen();
    const CallBack_Void comeBack = [=] {
        if (map)
            map->SetSelfValid(true);
        if (inRun)
            GameRunUI::Show();
        onBack();
    };
    UIManager::instance->HidePanel(page);
    if (map)
        map->SetSelfValid(false);
    if (inRun)
        GameRunUI::Hide(false);
    return comeBack;
}

void UpgradeDetour::toHero(std::string_view page, const CallBack_Void& onBack, bool forced) {
    const bool wakes = ItemManager::instance->level(GameDataManager::getCurrentRoleId()) == RoleLevelProperty::BEFORE_WAKING;
    RolePropertyPanel::Show(wakes ? SELECT_INDEX::WAKE : SELECT_INDEX::UPGRADE, {}, makeWay(page, onBack), false, forced);
}
void UpgradeDetour::toWeapon(std::string_view page, const CallBack_Void& onBack) {
    WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, {}, makeWay(page, onBack), false);
}
void UpgradeDetour::toPet(PetId pet, std::string_view page, const CallBack_Void& onBack) {
    const CallBack_Void comeBack = makeWay(page, onBack);
    UIPetMain::Show(EnterPetFrom::Normal, pet, HeroId(GameDataManager::getCurrentRoleId()), -1, false, comeBack);
    if (!UIPetMain::isOpen())
        comeBack();
}
