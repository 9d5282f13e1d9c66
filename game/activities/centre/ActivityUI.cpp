#include "game/activities/centre/ActivityUI.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/activities/centre/ExchangeUI.h"
#include "game/activities/centre/InputCodeUI.h"
#include "game/activities/centre/LotteryUI.h"
#include "game/activities/centre/ToyExchangeUI.h"
#include "game/activities/ranks/RankUIV2.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"

static constexpr int LOTTERY_LOG = -112, EXCHANGE_LOG = -113, RANK_LOG = -114;
static constexpr int EXCHANGE_DEPTH = 1000, CODE_DEPTH = 1210;

// The older menus open the centre nearer than its pages' usual depths.
static int inFront(int depth) { return max(depth, Depth::onTop(10)); }

void ActivityUI::enabled() {
    objActivity->setActive(!TarnellSDK::IsFeldra());
    cdKeyCode->setActive(isCodeOpen());
    uidLabel->setText(TarnellSDK::getUid());
}

bool ActivityUI::isCodeOpen() {
    logDetail("PackageList_Data : {}", GameDataManager::getValstr(G_DataType::PackageList_Data));
    return true;
}

void ActivityUI::OnClickShowLottery() {
    LotteryUI::open(inFront(Depth::Dialog));
    LogSender::SendTmpLog(LOTTERY_LOG);
}
void ActivityUI::OnClickShowExchangeCodePanel() { InputCodeUI::open(inFront(CODE_DEPTH)); }
void ActivityUI::OnClickShowExchangeCenter() {
    ExchangeUI::open(inFront(EXCHANGE_DEPTH));
    LogSender::SendTmpLog(EXCHANGE_LOG);
}
void ActivityUI::OnClickShowToyExchange() { ToyExchangeUI::open(inFront(EXCHANGE_DEPTH)); }
void ActivityUI::OnClickShowAwardRankPanel() {
    if (Depth::onTop(0) >= Depth::Dialog)
        OnClose();  // the rank list always opens at that depth and would lie behind
    SDKManager::channel().ShowRank(RankUIV2::Name);
    LogSender::SendTmpLog(RANK_LOG);
}
void ActivityUI::OnClickShowAcceptAwardCenter() { TarnellSDK::openOldRank("", "reward"); }

void ActivityUI::describe(Description<ActivityUI>& d) {
    CHILDREN(d, uidLabel, objActivity, cdKeyCode);
    MESSAGES(d, OnClickShowLottery, OnClickShowExchangeCodePanel, OnClickShowExchangeCenter, OnClickShowToyExchange, OnClickShowAwardRankPanel,
             OnClickShowAcceptAwardCenter);
}
