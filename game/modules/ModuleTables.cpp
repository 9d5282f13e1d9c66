#include "game/modules/ModuleTables.h"
#include "engine/scene/Description.h"

void GameModuleConfigItem::describe(Description<GameModuleConfigItem>& d) { FIELDS(d, configUrl); }
void GameModuleConfig::describe(Description<GameModuleConfig>& d) { FIELDS(d, items); }
void ModuleInitConfig::describe(Description<ModuleInitConfig>& d) { FIELDS(d, fileName, moduleInitType, moduleInitMethod); }
void GameUIPageButtonConfig::describe(Description<GameUIPageButtonConfig>& d) {
    FIELDS(d, buttonPath, newFuncMonoName, newFuncMethodName, buttonImagePath, buttonImgAtlas, buttonImagePic, isHideBtn, isHideBtnForce, isShowBtn,
           param);
}
