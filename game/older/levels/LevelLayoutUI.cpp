#include "game/older/levels/LevelLayoutUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "game/level_map/ModelLevelPosition.h"

static void addStones(Node& parent, const std::vector<Vec2>& places, const char* kind) {
    int number = 0;
    for (const Vec2 place : places) {
        Node& stone = *Templates::current().copy("screens/older/parts/layout_stone", parent);
        stone.name = textOf("Level{}{}", kind, ++number);
        stone.setLocalPosition({place.x, place.y, 0});
        stone.componentBelow<Label>()->setText(textOf("{}{}", kind, number));
    }
}
static std::string listOf(const std::vector<Vec2>& places) {
    std::string list;
    for (const Vec2 place : places)
        list += textOf("{{{:.0f}, {:.0f}}}, ", place.x, place.y);
    return list;
}

void LevelLayoutUI::setUp() {
    addStones(*layout->parent, layout->levelNodesPos, "");
    addStones(*layout->specialParent, layout->specialPos, "S");
    layout->refreshLine();
}
void LevelLayoutUI::OnClose() {
    logInfo("levelNodesPos: {}", listOf(layout->levelNodesPos));
    logInfo("specialPos: {}", listOf(layout->specialPos));
    close();
}

void LevelLayoutUI::describe(Description<LevelLayoutUI>& d) { FIELDS(d, layout); }
