#include "engine/app/Input.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/vip/rules/VipManager.h"
#include <utility>

// The offers and the packs below the channel's wheel.
using Store = UIChannelActivityManager;

static constexpr int ROWS = 3;
static constexpr int PETS_PACK = 22, HEROES_PACK = 13, VIP_PACK = 15;  // in the server's table of bonus spins

static const std::vector<ChargeMissionConfig>& offers() { return Store::instance->ChargeMissionConfigList; }

// --- Offers and conditions ---

int UIChannelActivityLuckyPanel::GetItemIdInChargeData(const std::string& chargeData) {
    Json data;
    Json::read(chargeData, data);
    int field = 0;
    for (const std::string_view part : Parts(data["data"].text(), '_'))
        if (++field == 2)
            return intOf(part, -1);
    return -1;
}

bool UIChannelActivityLuckyPanel::CanBuy(const ChargeMissionConfig& offer) {
    const int item = GetItemIdInChargeData(offer.chargeData());
    return !offer.singleCharge || (ItemManager::instance->has(item) && !ItemManager::instance->owns(item));
}

// A row shows either its button or a mark.
static void showRow(const Node& row, const std::string& text, const std::string& button, const char* mark) {
    row.child("ChargeLabel")->component<Label>()->setText(text);
    row.child("ButtonObj")->setActive(!mark);
    row.child("ButtonObj")->component<Button>()->setText(button);
    row.child("FinishSprite")->component<Sprite>()->setPicture(mark ? mark : "");
}

void UIChannelActivityLuckyPanel::RefreshMissions() {
    const std::vector<ChargeConditionConfig>& conditions = Store::instance->ChargeConditionConfigList;
    std::size_t index = 0;
    for (Node& row : LuckyMissionList->children()) {
        row.setActive(index < offers().size() + conditions.size());
        if (index < offers().size()) {
            const ChargeMissionConfig& offer = offers()[index];
            const bool open = CanBuy(offer);
            showRow(row, offer.chargeLabel, open ? textOf("免费次数+{}", offer.chargeTimes) : "已 完 成", open ? nullptr : "reached");
        } else if (row.active()) {
            const ChargeConditionConfig& condition = conditions[index - offers().size()];
            showRow(row, condition.conditiontext, "", condition.complete == 1 ? "reached" : "Notreached");
        }
        ++index;
    }
}

void UIChannelActivityLuckyPanel::takeOffer(int row) {
    static constexpr void (UIChannelActivityLuckyPanel::* RESULTS[ROWS])(bool) = {&UIChannelActivityLuckyPanel::OnBuyMission1Result,
                                                                                  &UIChannelActivityLuckyPanel::OnBuyMission2Result,
                                                                                  &UIChannelActivityLuckyPanel::OnBuyMission3Result};
    if (row < int(offers().size()) && CanBuy(offers()[std::size_t(row)]))
        TarnellSDK::CallDiscount(offers()[std::size_t(row)].chargeData(), {this, RESULTS[row]});
}
void UIChannelActivityLuckyPanel::onOfferAnswer(int row, bool success) {
    if (!success)
        return;
    Store::setTimes(sumWithin(Store::times(), offers().at(std::size_t(row)).chargeTimes));
}

void UIChannelActivityLuckyPanel::takeAnyOffer() {
    std::vector<int> open;
    for (const ChargeMissionConfig& offer : offers())
        if (offer.id < ROWS && CanBuy(offer))
            open.push_back(offer.id);
    if (open.empty())
        Tips::show("次数已用完");
    else
        takeOffer(Random::current().pick(open));
}

// --- The carousel ---

void UIChannelActivityLuckyPanel::TryToShowLiBao() {
    const VipManager& vip = VipManager::current();
    const auto showPrice = [this](const char* card, float yuan) {
        LiBaoList->child(card)->child("btnBuy")->component<Button>()->setText(textOf("{}元", yuan));
    };
    std::vector<Ref<ClipPlayer>> offered;
    for (Node& card : LiBaoList->children())
        if (card.name == "Pets" ? !PetManager::hasOwnedAllPet() : card.name == "Roles" ? !RoleConfig::hasOwnedAllRole() : vip.hasNextLevel())
            offered.push_back(card.component<ClipPlayer>());
    if (vip.hasNextLevel()) {
        VIPName->setText(vip.getVIPNameByLevel(vip.getVipLevel() + 1));
        VIPSprite->setPicture(vip.getVIPShowMessage(vip.getVipLevel() + 1).iconName);
        showPrice("Vips", float(vip.nextLevelPrice()));
    }
    showPrice("Pets", MoneyOffer::yuan(MoneyOffer::AllPets));
    showPrice("Roles", MoneyOffer::yuan(MoneyOffer::AllHeroes));
    if (!offered.empty() && offered == LiBaoDict)
        return;  // they go on turning
    for (Node& card : LiBaoList->children())
        card.setActive(false);
    const bool followsAnother = !std::exchange(LiBaoDict, offered).empty();
    LiBaoIt = 0;
    TimeCount = 0;
    if (offered.empty())
        return MainObjects->play();
    LiBaoDict[0]->node().setActive(true);
    LiBaoDict[0]->restart("LuckyLiBaoLeftIn");
    if (followsAnother)  // The last one was bought, perhaps by a finger that still taps.
        StrayTaps::ignoreOn(LiBaoDict[0]->node());
}

void UIChannelActivityLuckyPanel::frameStep(float dt) {
    if (!Input::current().touches().empty() || (TimeCount += dt) <= LiBaoStopTime)
        return;
    const int last = LiBaoIt;
    DoLiBaoTurnLeft();
    if (LiBaoIt != last)  // another pack takes the place of the one for which he may be reaching
        StrayTaps::ignoreOn(LiBaoDict[std::size_t(LiBaoIt)]->node());
}

void UIChannelActivityLuckyPanel::turnCards(int way) {
    TimeCount = 0;
    const int cards = int(LiBaoDict.size());
    if (cards < 2 || LiBaoDict[std::size_t(LiBaoIt)]->isPlaying())
        return;
    LiBaoDict[std::size_t(LiBaoIt)]->restart(way > 0 ? "LuckyLiBaoLeftOut" : "LuckyLiBaoRightOut");
    LiBaoIt = (LiBaoIt + way + cards) % cards;
    ClipPlayer& next = *LiBaoDict[std::size_t(LiBaoIt)];
    next.node().setActive(true);
    next.restart(way > 0 ? "LuckyLiBaoLeftIn" : "LuckyLiBaoRightIn");
}

// --- The packs ---

void UIChannelActivityLuckyPanel::onPackBought(int chargeId) {
    if (const auto& bonuses = Store::instance->ChargeIdAddTimesConfigDict; bonuses.contains(chargeId))
        Store::setTimes(sumWithin(Store::times(), bonuses.at(chargeId).Times()));
}

void UIChannelActivityLuckyPanel::OnClickBuyAllPets() {
    if (MoneyOffer::sell(MoneyOffer::AllPets, PayPos::大转盘界面, &Goods::ownAllPets))
        onPackBought(PETS_PACK);
}
void UIChannelActivityLuckyPanel::OnClickBuyAllRole() {
    if (MoneyOffer::sell(MoneyOffer::AllHeroes, PayPos::大转盘界面, &Goods::ownAllHeroes))
        onPackBought(HEROES_PACK);
}
void UIChannelActivityLuckyPanel::OnClickBuyVip() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::大转盘界面, {this, &UIChannelActivityLuckyPanel::onVipBought});
}

void UIChannelActivityLuckyPanel::onVipBought(bool sold, int, int) {
    if (!sold)
        return;
    VipManager::instance->takeDailyRewardWithTip();
    onPackBought(VIP_PACK);
}
