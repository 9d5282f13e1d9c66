#include "game/shop/UpgradeDetour.h"
#include "game/core/ItemManager.h"
#include "game/heroes/rules/RoleLevelProperty.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/run_screens/GameRunUI.h"
#include "game/ui/UIManager.h"

static const char* screenOf(int itemId) {
    const ItemManager& items = ItemManager::current();
    return items.isA(itemId, "role") ? "RolePropertyPanel" : items.isA(itemId, "weapon") ? "WeapPropertyPanel" : "UIPetMain";
}

bool UpgradeDetour::exists(int itemId) { return UIManager::Exists(screenOf(itemId)); }

void UpgradeDetour::go(int itemId, std::string_view page, const CallBack_Void& onBack, bool forced) {
    if (!exists(itemId))
        return;
    UIManager& panels = *UIManager::instance;
    const Ref<ModelLevel_Gamelevel> map =
        ModelLevel_Gamelevel::self && ModelLevel_Gamelevel::self->node().shown() ? ModelLevel_Gamelevel::self : nullptr;
    const bool inRun = panels.IsShown(GameRunUI::Name);
    panels.HidePanel(page);
    if (map)
        map->SetSelfValid(false);
    if (inRun)
        GameRunUI::Hide(false);

    const bool wake = ItemManager::instance->isA(itemId, "role") && ItemManager::instance->level(itemId) == RoleLevelProperty::BEFORE_WAKING;
    const char* const screen = screenOf(itemId);
    panels.ShowPanel(screen, Depth::onTop());
    panels.CallPanelFunction(screen, "OnDetour", UpgradeDetour{itemId, wake, forced, [=] {
                                                                   if (map)
                                                                       map->SetSelfValid(true);
                                                                   if (inRun)
                                                                       GameRunUI::Show();
                                                                   onBack();
                                                               }});
}
