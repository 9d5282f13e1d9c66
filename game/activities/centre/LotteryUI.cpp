#include "game/activities/centre/LotteryUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/Celebration.h"
#include "game/activities/centre/ActivityCenterManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PendingRewards.h"
#include "game/core/Tips.h"
#include "game/sdk/LogSender.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/UIManager.h"
#include "game/vip/rules/VipManager.h"
#include <cmath>
#include <numbers>

static constexpr float SLOT_DEGREES = 360.0f / Lottery::SLOTS;
static constexpr float TOP_SPEED = 25, SETTLE_SPEED = 5;  // degrees a frame
static constexpr float SPIN_UP = 0.5f;                    // seconds
static constexpr float QUARTER_TURN = std::numbers::pi_v<float> / 2;
static constexpr float BELOW_WHEEL = -346;  // where the tip hides no prize
static constexpr int AWARD_LOG = 10;

void LotteryUI::setUp() {
    initData();
    lottery.rewardItems.listeners.push_back(this);
}
void LotteryUI::reloaded(AnyTable&) {
    initData();
    odds->setText(textOf("概率：{}", lottery.oddsText()));
}

void LotteryUI::initData() {
    std::size_t slot = 0;
    for (const Node& object : awardObjects->children()) {
        const LotteryItem& prize = lottery.prizes().at(slot++);
        const bool pile = prize.itemId == ItemID::Diamond && lottery.usesTable();
        object.child("Sprite")->component<Sprite>()->setPicture(pile ? "shop_4" : ItemManager::instance->GetItem(prize.itemId).spriteName);
        object.child("Label")->component<Label>()->setText(textOf("X{}", prize.nums));
    }
}

void LotteryUI::enabled() {
    vipAnswered = false;
    vipPanel->restart();
    odds->setText(textOf("概率：{}", lottery.oddsText()));
    turnNeedle(0);
}
void LotteryUI::refresh() {
    const VipManager& vip = VipManager::current();
    vipPanel->node().setActive(vip.getVipLevel() == 0 && !vipAnswered);
    vipLabel->setText(textOf("{}元成为{}\n每天多抽一次奖", vip.nextLevelPrice(), vip.getVIPShowMessage(vip.getVipLevel()).levelName));
    Flush();
}

// --- The price ---

void LotteryUI::Flush() {
    const bool privileged = VipManager::instance->haveFreeLottery(), free = privileged || ItemManager::instance->owns(ItemID::Lottery);
    spCurrencyLogo->node().setActive(!free);
    label->setActive(!free);
    if (free)
        return price->setText(privileged ? "特权免费抽奖" : "免费抽奖");
    const Row<PayConfigItem> ticket = Lottery::ticketPrice();
    if (!ticket || (ticket->priceInCoin < 1 && ticket->priceInDiamond < 1))
        return;
    const bool coins = ticket->priceInCoin >= 1;
    spCurrencyLogo->setPicture(ItemManager::instance->GetItem(coins ? ItemID::Coin : ItemID::Diamond).spriteName);
    price->setText(textOf("{}", coins ? ticket->priceInCoin : ticket->priceInDiamond));
}

void LotteryUI::OnClickBuyVIP() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::VIP界面);
    vipAnswered = true;
    refresh();  // a refused purchase has changed nothing that would bring it about
}

// --- A draw ---

void LotteryUI::OnStart() {
    if (canClose)
        Lottery::pay() ? StartLottery() : ActivityCenterManager::instance->OnLackOfCoinInLottery();
}

void LotteryUI::StartLottery() {
    targetAward = lottery.CalculateAward();
    const LotteryItem& prize = lottery.prizes().at(std::size_t(targetAward));
    award = {prize.itemId, prize.nums};
    pending = PendingRewards::add("lottery", {award});
    rotTime = 0;
    startRot = true;
    canClose = false;
}

void LotteryUI::frameStep(float dt) {
    if (!startRot)
        return;
    rotTime += dt;
    const float speed = TOP_SPEED * (rotTime > SPIN_UP ? std::cos(min(0.5f * rotTime - 0.5f, QUARTER_TURN)) : std::sin(rotTime));
    if (rotTime > SPIN_UP && speed < SETTLE_SPEED)
        EndRotate();
    if (!canClose)
        turnNeedle(speed);
}

void LotteryUI::EndRotate() {
    if (std::exchange(startRot, false))
        run(AdjustNeedle());
}

Routine LotteryUI::AdjustNeedle() {
    const float goal = (float(targetAward) + 0.5f) * SLOT_DEGREES;
    while (std::abs(angle - goal) > 1) {
        turnNeedle(clamp(std::abs(angle - goal) / 5, 1.0f, SETTLE_SPEED));
        AWAIT(nextFrame());
    }
    GetAward();
}

void LotteryUI::turnNeedle(float degrees) {
    angle = std::fmod(angle + degrees, 360.0f);
    const int before = std::exchange(IntAngle, int(angle / SLOT_DEGREES) % Lottery::SLOTS);
    needle->setLocalDegrees({0, 0, -angle});
    awardBlock->setLocalDegrees({0, 0, -(float(IntAngle) + 0.5f) * SLOT_DEGREES});
    if (IntAngle != before && UIMusicManager2::instance)
        UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->luckyhit);
}

void LotteryUI::GetAward() {
    canClose = true;
    PendingRewards::collect(pending);
    UIManager::instance->showAlertTipAt(textOf("恭喜您获得{}x{}", ItemManager::instance->GetItem(award.itemId).name, award.count), BELOW_WHEEL);
    LogSender::SendCollectInfo(award, AWARD_LOG);
    Celebration::burst(*awardObjects->child(textOf("slot{}", targetAward)));
    cheers->setActive(false);
    cheers->setActive(true);
}

void LotteryUI::OnClose() {
    if (canClose)
        close();
    else
        Tips::show("结果就快出来了，请稍后关闭");
}

void LotteryUI::describe(Description<LotteryUI>& d) {
    CHILDREN(d, cheers, needle, awardBlock, awardObjects, label, spCurrencyLogo, price, vipLabel, vipPanel, odds);
    MESSAGES(d, OnStart, OnClickBuyVIP);
}
