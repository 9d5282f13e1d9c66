#include "game/battle_screens/UIPVEGiftPush.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/battle_screens/UIPVEGameRun.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/battle_screens/result/CallHelpMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/SavedFlag.h"
#include "game/core/StrayTaps.h"
#include "game/events/anniversary/UIGameOverTwoYears.h"
#include "game/events/rules/UIDataSever.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/loading/LoadingInGame.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/RankManager.h"
#include "game/shop/NewPayManager.h"
#include "game/shop/PriceWords.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
#include <charconv>

using enum CallHelpCondition;
static constexpr const char *btLabText1 = "确定", *btLabText2 = "再次挑战";
static constexpr const char* FIRST_RESULT = "is_Frist_Enter_PVE_Result";

namespace {
struct Words {
    const char *button, *afterWin, *deed, *taken;  // `afterWin` may hold the name; `deed` stands before it after a defeat
};
}  // namespace
static constexpr Words WORDS[] = {  // by CallHelpCondition
    {"立即召唤", "召唤{}助战！", "立即召唤", "已购买"},
    {"立即觉醒", "立即觉醒！", "立即觉醒", "已觉醒"},
    {"一键满级", "立即满级", "立即满级", "已满级"},
    {"立即召唤", "立即召唤", "立即召唤", "已拥有"}};

bool UIPVEGiftPush::isFristEnterPVEResult() { return SavedFlag::read(FIRST_RESULT, true); }
void UIPVEGiftPush::setFristEnterPVEResult(bool first) { SavedFlag::save(FIRST_RESULT, first); }

void UIPVEGiftPush::Show(bool ret, const std::string&) {
    UIPVEGiftPush& screen = *open();
    screen.bFightRet = ret;
    screen.ShowPage();
    if (!ret)
        sendLog(false);
}

void UIPVEGiftPush::ShowPage() {
    const bool firstWin = bFightRet && isFristEnterPVEResult();
    if (firstWin)
        setFristEnterPVEResult(false);
    const HeroId mainHero(GameDataManager::getCurrentRoleId());
    myDate = firstWin ? CallHelpDate::afterFirstWin() : CallHelpDate::forMainHero(mainHero);
    isTaken = false;
    if (firstWin && !myDate.hasGoods())
        return OnClose();
    StrayTaps::ignoreOn(node());  // the player may have been fighting until now
    tweenShow->restart();
    spSuccess->setActive(bFightRet);
    spDefeat->setActive(!bFightRet);
    bt_label_1->setText(bFightRet ? btLabText1 : btLabText2);
    callHelpMainPanel->show(myDate, mainHero);
    ShowDefeatHelpUI();
}

// The price ends the first line, in a colour of its own.
static std::string question(const std::string& price, const std::string& deed) { return textOf("是否花费[d8431f]{}[-]\n{}", price, deed); }

void UIPVEGiftPush::refresh() {
    if (!isTaken)
        ShowDefeatHelpUI();
}
void UIPVEGiftPush::ShowDefeatHelpUI() {
    const std::string& name = ItemManager::instance->GetItem(myDate.hasGoods() ? myDate.id : GameDataManager::getCurrentRoleId()).name;
    labGoods->setText(name);
    panel_PriceTotal->setActive(true);
    btnCallHelp->setEnabled(myDate.hasGoods() || !bFightRet);
    if (!myDate.hasGoods()) {
        bt_label_2->setText(bFightRet ? "已经胜利" : "立即复活");
        label_littleTip->setText(bFightRet ? "好棒，继续加油" : question(textOf("{}钻石", NewPayManager::REVIVAL_DIAMONDS), "立即复活继续战斗！"));
        return;
    }
    const Words& words = WORDS[int(myDate.condition)];
    bt_label_2->setText(myDate.condition == 推送3个中一个 && DataController::IsQuarleChannel() ? "立即购买" : words.button);
    const std::string price = priceWords(myDate.price());
    const std::string tip = bFightRet ? textOf(words.afterWin, name) : textOf("{}{}即可复活继续战斗！", words.deed, name);
    label_littleTip->setText(question(price.empty() ? "0元" : price, tip));
}

void UIPVEGiftPush::OnClickCallHelp() {
    const CallBack_Void_B answer{this, &UIPVEGiftPush::PayCallBack};
    switch (myDate.condition) {
    case 推送3个中一个: NewPayManager::dealUnlockRole(HeroId(myDate.id), false, answer); break;
    case 推送主将觉醒: NewPayManager::dealOneKeyWakeUp(HeroId(myDate.id), false, answer); break;
    case 推送主将武器一键满级:
        NewPayManager::dealWeaponPay(WeaponTopUpEvent::ONE_KEY, WeaponId(myDate.id), WeaponPayByType::武器一键升级, false, answer);
        break;
    case 推送随机宠物: NewPayManager::dealPetPay(myDate.price(), PetId(myDate.id), true, false, false, 1, false, answer); break;
    case 推送不显示:
        if (!bFightRet)
            isTaken ? revive() : NewPayManager::dealResurrectPay(answer);
    }
}

void UIPVEGiftPush::PayCallBack(bool isPaySuccess) {
    if (!isPaySuccess)
        return;
    const CallHelpDate bought = std::exchange(myDate, {});
    isTaken = true;
    panel_PriceTotal->setActive(false);
    if (!bought.hasGoods())
        return revive();
    bt_label_2->setText(bFightRet ? WORDS[int(bought.condition)].taken : "免费复活");
    btnCallHelp->setEnabled(!bFightRet);
}

void UIPVEGiftPush::revive() {
    hide();
    NimUIInterface::gameInterface->PVEBuyCallHelpToRelive();
    UIPVEGameRun::open();
}

void UIPVEGiftPush::OnClose() {
    hide();
    myDate = {};
    if (bFightRet)
        return UIGameOverTwoYears::Show();
    UIPVEGameRun::isBackSelectRole = true;
    LoadingInGame::Show(LoadingInGame::Menu);
}

// The competition's page shows how far the upload has moved the player.
static void rememberStanding() {
    const CompetitionData* data = UIDataSever::s_data();
    if (!data || !data->mRankInfo)
        return;
    UIDataSever::setPreRank(data->mRankInfo->rank);
    const std::string& text = data->mRankInfo->score;
    if (int score = 0; std::from_chars(text.data(), text.data() + text.size(), score).ec == std::errc())
        UIDataSever::setPreScore(score);
}

void UIPVEGiftPush::sendLog(bool won) {
    rememberStanding();
    LogSender::sendPlayLog(won);
    UIDataSever::AddData(&UIGameOverTwoYears::Refresh_Rank, Json::object().with("score", int(UIPVESelect::s_fighting())));
}

void UIPVEGiftPush::describe(Description<UIPVEGiftPush>& d) {
    CHILDREN(d, callHelpMainPanel, spSuccess, spDefeat, panel_PriceTotal, tweenShow, btnCallHelp, bt_label_1, bt_label_2, label_littleTip, labGoods);
    MESSAGES(d, OnClickCallHelp, OnClickAgain);
}
