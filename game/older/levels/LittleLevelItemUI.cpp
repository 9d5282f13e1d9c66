#include "game/older/levels/LittleLevelItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Ids.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/LevelRewardUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

void LittleLevelItemUI::Refresh() {
    const GameStringConfig& texts = *GameStringConfig::self;
    const LittleLevelData& level = *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(levelId));
    const bool closed = level.LevelStatue() == LockState::Close, complete = level.LevelStatue() == LockState::Complete, fresh = !closed && !complete;
    labLevelId->setText(textOf("第{}关", index + 1));
    labName->setText(level.levelName);
    labCostPhy->setText(textOf("{}{}", texts.EnargeCost, level.levelcost));
    labState->setText(closed ? texts.gameNotOpen : complete ? texts.gameComplete : texts.gameOpen);
    labBtnMsg->setText(complete ? texts.gameAgain : texts.gameStart);
    spLogo->setPicture(level.spriteName);
    spStateBg->setPicture(fresh ? "open_bg" : "open_finish");
    spBgLarge->setPicture(fresh ? "select_topbg" : "select_bg");
    spBgTopLeft->setPicture(fresh ? "selecttitle_bg1" : "selecttitle_bg");
    spButton->setPicture(fresh ? "button_red" : "qh_button");
    spGift->setActive(!complete && level.levelGift > 0);
    aniArrow->setActive(fresh);
    int place = 0;
    for (Node& star : stars->children())
        star.setActive(!closed && place++ < level.Star());
}
void LittleLevelItemUI::OnClick() {
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->curSelectLevelId = levelId;
    GameLevelDescUI::Show(LevelId(levelId));
}
void LittleLevelItemUI::ShowGift(bool result, bool force) {
    const LittleLevelData& level = *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(levelId));
    if (!ModelLevel_ReadDatas::Alldata->GetGiftInfo(level.levelGift) || (!result && !force && level.HasShown()))
        return;
    level.SaveHasShown(true);
    LevelRewardUI::Show(result, LevelId(levelId), level.levelGift, spGift, {});
}

void LittleLevelItemUI::describe(Description<LittleLevelItemUI>& d) {
    CHILDREN(d, labName, labCostPhy, labBtnMsg, labState, labLevelId, spBgLarge, spBgTopLeft, spStateBg, spLogo, spButton, aniArrow, spGift, stars);
    MESSAGES(d, OnClick, OnShowGift);
}
