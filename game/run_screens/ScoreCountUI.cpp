/*
 * Settles a finished run in started(): the run is stopped and its display hidden, then the data is
 * kept, the records are updated and the result is logged, before the tally counts up and the
 * upgrade suggestion is set up. OnClose() does the final save and loads the menu; restarting takes
 * the same way.
 */
#include "game/run_screens/ScoreCountUI.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/RunTally.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/RankManager.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/UIInf.h"
#include "game/shop/NoticeInfoUI.h"
#include "game/shop/gifts/DoubleGiftBoxManager.h"

using Data = GameDataManager;
static constexpr float COUNTS_UP = 0.9f, GIFT_BOX_AFTER = 0.2f;  // seconds

void ScoreCountUI::enabled() { after(GIFT_BOX_AFTER, &ScoreCountUI::ShowDoubleGiftBox); }
// Without this, a screen hidden within the first 0.2 seconds would still bring up the gift box.
void ScoreCountUI::disabled() { cancel(&ScoreCountUI::ShowDoubleGiftBox); }
void ScoreCountUI::ShowDoubleGiftBox() { DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::结算界面); }

void ScoreCountUI::started() {
    LoadingInGame::Prepare();
    NimUIInterface::instance->stopRun();
    GameRunUI::Hide(false);
    // Holds on to the run's result until OnClose() saves it.
    DataController::instance->KeepGameData();
    recordBests();
    LogSender::sendResultLog(false);
    RefreshInfo();
    // Leaving for the suggested upgrade can hide this screen, so it hands over a callback that
    // opens it again.
    mInfo->Init(Name, NoticeFrom::ScoreCount, {this, &ScoreCountUI::onBackEvt});
}
void ScoreCountUI::recordBests() {
    if (!RankManager::instance)
        return;
    const int score = Data::getVali(G_DataType::Score_Game);
    // Compared before recordRun() enters this run into the records. Equalling the highest score is
    // not a new best.
    newBest->setActive(score > RankManager::instance->highestScore);
    RankManager::recordRun();
}
void ScoreCountUI::RefreshInfo() { tally->RefreshInfo(COUNTS_UP); }
void ScoreCountUI::onBackEvt() { open(); }
void ScoreCountUI::ShowRank() { SDKManager::channel().ShowRank(PanelType::Rank_UI); }
void ScoreCountUI::OnClose() {
    close();
    DataController::instance->SaveGameData();
    LoadingInGame::Show(LoadingInGame::Menu);
}
void ScoreCountUI::describe(Description<ScoreCountUI>& d) {
    CHILDREN(d, tally);
    d.child("rlNote", &ScoreCountUI::mInfo);
    CHILDREN(d, newBest);
    MESSAGES(d, OnRestartGame, ShowRank);
}
