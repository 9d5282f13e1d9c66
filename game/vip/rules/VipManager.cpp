#include "game/vip/rules/VipManager.h"
#include "engine/base/Logging.h"
#include "game/core/Counting.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include <algorithm>

static constexpr const char *KEY_START = "Create_Vip_Time", *KEY_REVIVALS = "VIP_FREE_RESTART", *KEY_TURNS = "VIP_FREE_LOTTERY";
static const std::vector<VipLevelMessage> NO_LEVELS;

struct VipManager::Inner final : TableListener {
    Table<VipLevelMessage> levels{"VipLevelMessage", NO_LEVELS, &VipLevelMessage::level, &VipLevelMessage::mend};
    VIPInf nobody;
    Inner() {
        levels.needsRows = true;
        levels.listeners.push_back(this);
    }
    void reloaded(AnyTable&) override { current().endExpiredLevel(); }
    Row<VipLevelMessage> now() const { return levels.row(current().getVipLevel()); }
};

VipManager::VipManager() : inner(new Inner) {}
VipManager::~VipManager() { delete inner; }
void VipManager::Initialize() { endExpiredLevel(); }
void VipManager::endExpiredLevel() {
    if (const Row<VipLevelMessage> row = inner->now(); row && row->time > 0 && getVipRemainTime() < 1)
        ItemManager::instance->SetItemCount(ItemID::VIP, 0);
}

// Levels

int VipManager::getVIPLevelNumber() const { return rowsFrom(inner->levels, 1); }
int VipManager::getVipLevel() const {
    if (ItemManager::instance->count(ItemID::VIP) < 1)
        return 0;
    return std::clamp(ItemManager::instance->level(ItemID::VIP), 1, std::max(getVIPLevelNumber(), 1));
}
bool VipManager::hasNextLevel() const { return getVipLevel() < getVIPLevelNumber(); }
std::string VipManager::getVIPNameByLevel(int level) const {
    const Row<VipLevelMessage> row = inner->levels.row(level);
    return row ? row->name : "";
}
VIPPanelShowMessage VipManager::getVIPShowMessage(int level) const {
    const Row<VipLevelMessage> row = inner->levels.row(level == 0 ? 1 : level);
    if (!row)
        return {};
    return {row->level,
            row->name,
            row->_Vip_Props,
            row->_Vip_Show_Props,
            row->_Vip_Show_Attrs,
            row->price,
            row->time < 1 ? "终身" : textOf("{}天", row->time),
            row->IconName};
}

// Days are counted from midnight to midnight.
static DateTime today() { return Clock::now().date(); }
static DateTime startOfLevel() { return {longOf(PlayerUtils::GetString(KEY_START), DateTime::of(2014, 1, 1).ticks)}; }
int VipManager::getVipRemainTime() const {
    const Row<VipLevelMessage> row = inner->now();
    const long long gone = (today().ticks - startOfLevel().ticks) / DateTime::DAY;
    return row ? int(std::clamp<long long>(row->time - gone, 0, std::max(row->time, 0))) : 0;
}

// Days have keys of their own, so each new day starts anew.
static std::string keyOfDay(std::string_view use = {}) { return textOf("{}{}", use, today().ticks); }
static void useOne(std::string_view use) { PlayerUtils::Save(keyOfDay(use), sumWithin(PlayerUtils::GetInt(keyOfDay(use)), 1)); }

bool VipManager::levelUp() {
    VipLevelUpToLevel(getVipLevel() + 1);
    return true;
}
void VipManager::VipLevelUpToLevel(int toLevel) {
    if (ItemManager::instance->count(ItemID::VIP) < 1)
        ItemManager::instance->AddItem(ItemID::VIP, 1);
    ItemManager::instance->UpgradeItemTo(ItemID::VIP, std::clamp(toLevel, 1, std::max(getVIPLevelNumber(), 1)));
    PlayerUtils::Save(KEY_START, std::to_string(today().ticks));
    PlayerUtils::Save(keyOfDay(), 0);
}
void VipManager::BuyVIP(const PayLogInfo& intent, const CallBack_Void_BII& call) {
    const Row<VipLevelMessage> next = inner->levels.row(getVipLevel() + 1);
    if (!next)
        return;
    const PayConfigItem price{.desc = next->name, .priceInMoney = float(next->price)};
    buy(&price, {}, intent, [this, call](Sale) {
        levelUp();
        Tips::show(textOf("恭喜你已经升级为：{}!", getVIPNameByLevel(getVipLevel())));
        call(true, 0, 0);
    });
}

// Gifts

bool VipManager::isTodayCanGetDailyReward() const { return PlayerUtils::GetInt(keyOfDay()) == 0; }
std::vector<ItemStack> VipManager::getVipDailyReward() {
    logInfo("开始领取物品，当前玩家的VIP等级是：{}", getVipLevel());
    const Row<VipLevelMessage> row = inner->now();
    if (!row || !isTodayCanGetDailyReward())
        return {};
    const std::vector<ItemStack> gifts = row->_Vip_Props;
    PlayerUtils::Save(keyOfDay(), 1);
    for (const ItemStack& gift : gifts)
        ItemManager::instance->AddItem(gift.itemId, gift.count);
    return gifts;
}

int VipManager::getVIPFreeResurrectMaxTime() const {
    const Row<VipLevelMessage> row = inner->now();
    return row ? row->_Free_Restart_Time : 0;
}
int VipManager::getLeftFreeResurrectNum() const {
    return getVipLevel() > 0 ? getVIPFreeResurrectMaxTime() - PlayerUtils::GetInt(keyOfDay(KEY_REVIVALS)) : 0;
}
void VipManager::useFreeResurrectChance() { useOne(KEY_REVIVALS); }
void VipManager::modifyVIPFreeRestart() { ItemManager::instance->SetItemCount(ItemID::Resurrect, getVIPFreeResurrectMaxTime()); }

int VipManager::getVIPFreeLotteryTime() const {
    const Row<VipLevelMessage> row = inner->now();
    return row ? row->_Free_Lottery_Time : 0;
}
bool VipManager::haveFreeLottery() const { return PlayerUtils::GetInt(keyOfDay(KEY_TURNS)) < getVIPFreeLotteryTime(); }
void VipManager::useFreeLottery() { useOne(KEY_TURNS); }

// Bonuses

static std::string textIn(Row<VipLevelMessage> row, std::string VipLevelMessage::*bonus) { return row ? (*row).*bonus : ""; }
std::string VipManager::getBuffCoinAdd() const { return textIn(inner->now(), &VipLevelMessage::_Coin_Add); }
std::string VipManager::getBuffScoreAdd() const { return textIn(inner->now(), &VipLevelMessage::_Score_Add); }
std::string VipManager::getBuffPropTimeAdd() const { return textIn(inner->now(), &VipLevelMessage::_Prop_Time_Add); }
