#include "game/older/levels/LevelListUI.h"
#include "engine/scene/Description.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/levels/BigLevelItemUI.h"
#include "game/older/levels/CustomGrid.h"
#include "game/older/levels/GameLevelAdapter.h"
#include "game/older/levels/LittleLevelItemUI.h"

void LevelListUI::started() {
    const int now = ModelLevel_ReadDatas::Alldata->GetNowChapter();
    GameLevelAdapter& levels = *node().add<GameLevelAdapter>();
    levels.levelIds = ModelLevel_ReadDatas::Alldata->littleLevelShowDatas(now);
    chapter->BindLevel(now);
    grid->SetAdapter(levels);
}
void LevelListUI::refresh() {
    grid->node().eachBelow<LittleLevelItemUI>([](LittleLevelItemUI& row) { row.Refresh(); }, false);
}

void LevelListUI::describe(Description<LevelListUI>& d) { CHILDREN(d, chapter, grid); }
