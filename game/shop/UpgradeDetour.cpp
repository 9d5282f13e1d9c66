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

void UpgradeDetour::go(int itemId, std::string_view page, const CallBack_Void& onBack, bool forced) {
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

    ItemManager& items = ItemManager::current();
    const HeroId hero(GameDataManager::getCurrentRoleId());
    if (items.isA(itemId, "role")) {
        const bool wakes = items.level(hero.value) == RoleLevelProperty::BEFORE_WAKING;
        RolePropertyPanel::Show(wakes ? SELECT_INDEX::WAKE : SELECT_INDEX::UPGRADE, {}, comeBack, false, forced);
    } else if (items.isA(itemId, "weapon")) {
        WeaponPropertyPanel::Show(EnterWeaponFrom::Normal, {}, comeBack, false);
        WeaponPropertyPanel::instance->isFromGameLevelNote = !inRun;
    } else {
        UIPetMain::Show(EnterPetFrom::Normal, PetId(itemId), hero, -1, false, comeBack);
        if (!UIPetMain::isOpen())
            comeBack();
    }
}
