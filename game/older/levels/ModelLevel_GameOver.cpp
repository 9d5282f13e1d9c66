#include "game/older/levels/ModelLevel_GameOver.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/DropItem.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/LittleLevelData.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/levels/LevelSuggestion.h"

using Data = GameDataManager;
static constexpr int DEPTH = 1000;

void ModelLevel_GameOver::GameOverShowTime() {
    const LevelId played = RunChoice::current().level;
    if (isOpen())
        return;
    if (!exists(played))
        return ModelLevel_Interface::getInterface()->NextLevel();
    ModelLevel_GameOver& screen = *open(DEPTH);
    screen.curLevelId = played;
    screen.Flush(screen.saveResult());
}
// A failure is rated, too.
int ModelLevel_GameOver::saveResult() {
    LevelResult result;
    result.checkStar(level(), LevelResult::Outcome::ofRun().measure);
    isWin = Data::getVali(G_DataType::Game_Result) >= 1;
    isAlreadyComplete = isWin && level().LevelStatue() == LockState::Complete;
    if (isWin)
        level().SaveState(LockState::Complete);
    if (isWin && !isAlreadyComplete)
        for (const DropItem& drop : ModelLevel_ReadDatas::Alldata->drops(level().rewardItemIds))
            ItemManager::instance->AddItem(drop.Item_ID, drop.Item_num);
    ModelLevel_Interface::getInterface()->PlayResultMusic(isWin, false);
    ModelLevel_Interface::getInterface()->OnLevelResult(isWin);
    return result.stars;
}
void ModelLevel_GameOver::Flush(int curState) {
    const GameStringConfig& texts = *GameStringConfig::self;
    gamesWin->setText(isWin ? texts.GameWin : texts.GameFail);
    score->setText(textOf("{}", Data::getVali(G_DataType::Score_Game)));
    btnBack->setText(isWin ? texts.Over_Win_Again : texts.Over_Fail_Again);
    btnNext->setText(isWin ? texts.Over_Win_next : texts.Over_Fail_next);
    reWardNo->setActive(isAlreadyComplete);
    targetComplete->setActive(!isWin);
    showLevel(isWin ? curState : 0, true);
    Tween::restartBelow(*stars);
    suggestion->choose(LevelSuggestion::Anything);
}

void ModelLevel_GameOver::leave(bool toMap) {
    suggestion->clear();
    hide();
    if (ModelLevel_Gamelevel::self)
        ModelLevel_Gamelevel::self->ToLittleScroll = toMap;
    toMap ? ModelLevel_Interface::getInterface()->NextLevel() : ModelLevel_Interface::getInterface()->ReStartGame();
}
void ModelLevel_GameOver::OnAnother() { ModelLevel_Interface::getInterface()->ClickForAccept_Intensify_Update(Name, false); }

void ModelLevel_GameOver::describe(Description<ModelLevel_GameOver>& d) {
    CHILDREN(d, gamesWin, score, btnBack, btnNext, targetComplete);
    MESSAGES(d, onNext, onBack, OnAnother);
}
