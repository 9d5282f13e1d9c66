#include "game/older/levels/BigLevelItemUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/level_map/rules/BigLevelData.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

void BigLevelItemUI::Refresh() {
    const GameStringConfig& texts = *GameStringConfig::self;
    const BigLevelData& chapter = *ModelLevel_ReadDatas::Alldata->GetBigLevelData(levelId);
    const bool complete = LockState(chapter.levelState) == LockState::Complete;
    labName->setText(chapter.levelName);
    labState->setText(complete ? texts.gameComplete : texts.gameStart);
    labBtn->setText(complete ? texts.gameAgain : texts.gameOpen);
    spBg1->setPicture(complete ? "select_bg" : "select_topbg");
    spBgTopLeft->setPicture(complete ? "selecttitle_bg" : "selecttitle_bg1");
    if (aniArrow)
        aniArrow->setActive(!complete);
}

void BigLevelItemUI::describe(Description<BigLevelItemUI>& d) {
    FIELDS(d, aniArrow);
    CHILDREN(d, spBg1, spBgTopLeft, labName, labState, labBtn);
}
