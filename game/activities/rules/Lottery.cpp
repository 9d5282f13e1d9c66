#include "game/activities/rules/Lottery.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"
#include "game/core/Odds.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Payments.h"
#include "game/core/Tips.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/vip/rules/VipManager.h"

static constexpr int INTENT_STEP = 15;
static const std::vector<LotteryItem> NO_ROWS;
static const std::vector<LotteryItem> BUILT_IN = {
    {ItemID::Coin, 500, 16},           {ItemID::Diamond, 20, 5},          {ItemID::DoubleAttack, 1, 8},  {ItemID::Shield, 1, 8},
    {ItemID::Coin, 2000, 10},          {ItemID::YiJiBiSha, 1, 8},         {ItemID::FragmentStart, 1, 8}, {ItemID::Coin, 5000, 5},
    {ItemID::FragmentStart + 1, 1, 8}, {ItemID::FragmentStart + 2, 1, 8}, {ItemID::DoubleCoin, 1, 8},    {ItemID::FragmentStart + 3, 1, 8},
};

static const char* broken(const LotteryItem& row) { return !ItemManager::instance->has(row.itemId) ? "itemId" : row.nums < 1 ? "nums" : nullptr; }
void LotteryItem::describe(Description<LotteryItem>& d) { FIELDS(d, itemId, nums, rate); }

Lottery::Lottery() : rewardItems("lottery", NO_ROWS, nullptr, &broken) {}
bool Lottery::usesTable() const { return rewardItems.rows().size() == SLOTS; }
const std::vector<LotteryItem>& Lottery::prizes() const { return usesTable() ? rewardItems.rows() : BUILT_IN; }

std::vector<float> Lottery::odds() const {
    const std::vector<float>& server = TarnellSDK::getLotteryProbebility();
    logDetail("lottery rates : {}", server.size());
    if (server.size() >= SLOTS) {
        logDetail("use server properties");
        return server;
    }
    if (!server.empty())
        logWarning("the current data's Length is less than 10,Unusable data!!!");
    std::vector<float> rates;
    for (const LotteryItem& prize : prizes())
        rates.push_back(prize.rate);
    return rates;
}

// A roll above the sum of all odds gives the index after the last slot, which on the wheel is the first one again.
int Lottery::slotOf(int roll, const std::vector<float>& odds) {
    std::size_t index = 0;
    for (float sum = 0; index < odds.size() && (sum += odds[index]) < float(roll);)
        ++index;
    return int(index % SLOTS);
}
int Lottery::CalculateAward() const { return slotOf(Random::current().range(0, Odds::ROLLS), odds()); }
std::string Lottery::oddsText() const {
    const std::vector<float> rates = odds();
    Odds counted;
    for (int roll = 0; roll < Odds::ROLLS; ++roll)
        counted.count(prizes().at(std::size_t(slotOf(roll, rates))).itemId);
    return counted.text();
}

Row<PayConfigItem> Lottery::ticketPrice() { return PayConfigManager::getPayConfig(ItemManager::instance->GetItem(ItemID::Lottery).price); }

bool Lottery::pay(bool mayTopUp) {
    LogSender::SaveIntentPayInfo(PayReason::Buy, ItemID::Lottery, -1, INTENT_STEP, PayPos::升级界面);
    if (VipManager::instance->haveFreeLottery())
        VipManager::instance->useFreeLottery();
    else if (ItemManager::instance->UseItem(ItemID::Lottery, 1))
        Tips::show("免费抽奖");
    else if (ItemManager::instance->UseItem(ItemID::Coin, PRICE))
        SDKManager::channel().buy("大转盘", 1, "1", PRICE);
    else {
        const Row<PayConfigItem> price = ticketPrice();
        const bool sold = price && (price->priceInCoin >= 1 || price->priceInDiamond >= 1);
        return mayTopUp && sold && Payments::topUp(price->priceInCoin >= 1 ? ItemID::Coin : ItemID::Diamond, price->priceInLess) && pay(false);
    }
    return true;
}
