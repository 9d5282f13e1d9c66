/*
 * Hides the panel that bears this node's name, then opens the map; renaming the node changes which
 * panel closes.
 */
#include "game/level_map/loadLevel.h"
#include "engine/scene/Description.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/ui/UIManager.h"

void loadLevel::onClick() {
    UIManager::instance->HidePanel(node().name);
    ModelLevel_Gamelevel::open();
}
void loadLevel::describe(Description<loadLevel>& d) { MESSAGES(d, onClick); }
