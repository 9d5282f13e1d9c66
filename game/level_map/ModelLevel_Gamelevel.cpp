#include "game/level_map/ModelLevel_Gamelevel.h"
#include "engine/scene/Description.h"
#include "game/ui/UIManager.h"

static constexpr int DEPTH = -200;                     // every screen that it leads to lies before it

Ref<ModelLevel_Gamelevel> ModelLevel_Gamelevel::self;

void ModelLevel_Gamelevel::Show(bool, bool isFromRolePanel) {
    if (const Ref<ModelLevel_Gamelevel> map = UIManager::instance->Show<ModelLevel_Gamelevel>(DEPTH))
        map->isFromRolePanel = isFromRolePanel;
}
void ModelLevel_Gamelevel::describe(Description<ModelLevel_Gamelevel>& d) { d.plain(); }
