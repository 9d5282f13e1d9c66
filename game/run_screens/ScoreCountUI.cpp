#include "game/run_screens/ScoreCountUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/DataController.h"
#include "game/facade/LoadingInGame.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/SDKManager.h"
#include "game/ui/UIManager.h"

using Data = GameDataManager;
static constexpr const char* LOGS_SENT = "dead_log_time";      // saved
static constexpr int MOST_LOGS = 30;                   // from one device

void ScoreCountUI::started() {
    NimUIInterface::instance->setGameRunPause(true);
    if (RankManager::instance) {
        RankManager::instance->SaveDistance(int(Data::getValf(G_DataType::Distance_Game)));
        RankManager::instance->HandlePlayerScoreOnGameOver(Data::getVali(G_DataType::Score_Game));
    }
    if (const int sent = PlayerUtils::GetInt(LOGS_SENT); sent < MOST_LOGS) {
        PlayerUtils::Save(LOGS_SENT, sent + 1);
        LogSender::sendPlayLog(false);
    }
    RefreshInfo();
}
void ScoreCountUI::RefreshInfo() {
    labCoin->setText(textOf("{}", Data::getVali(G_DataType::Coin_Collection)));
    labScore->setText(textOf("{}", Data::getVali(G_DataType::Score_Game)));
    labDistance->setText(textOf("{}", int(Data::getValf(G_DataType::Distance_Game))));
    labKiller->setText(textOf("{}", Data::getVali(G_DataType::Kill_NPC)));
}
void ScoreCountUI::ShowRank() { SDKManager::channel().ShowRank("RankUI"); }
void ScoreCountUI::OnClose() {
    UIManager::instance->HidePanel(Name, true);
    DataController::instance->SaveGameData();
    LoadingInGame::Show(LoadingInGame::Menu);
}
void ScoreCountUI::describe(Description<ScoreCountUI>& d) {
    d.child("labCoin", &ScoreCountUI::labCoin).child("labScore", &ScoreCountUI::labScore).child("labDistance", &ScoreCountUI::labDistance)
        .child("labKiller", &ScoreCountUI::labKiller);
    d.message("OnClose", &ScoreCountUI::OnClose).message("OnRestartGame", &ScoreCountUI::OnRestartGame).message("ShowRank", &ScoreCountUI::ShowRank);
}
