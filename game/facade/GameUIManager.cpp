#include "game/facade/GameUIManager.h"
#include "engine/scene/Templates.h"
#include "game/core/GameDataManager.h"
#include "game/ui/UIManager.h"

static constexpr int ENDLESS = -1;                     // of the cell Game_Level
static constexpr const char* LEVEL_RESULT = "GameLevelOverPanel", * RUN_RESULT = "ScoreCountUI";

void GameUIManager::TryShowResult() {
    const bool level = GameDataManager::getVali(G_DataType::Game_Level) != ENDLESS && Templates::current().has("screens/" + std::string(LEVEL_RESULT));
    UIManager::instance->ShowPanel(level ? LEVEL_RESULT : RUN_RESULT);
}
