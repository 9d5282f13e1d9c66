#include "game/vip/rules/VipManager.h"
#include "engine/base/Logging.h"
#include "game/core/Counting.h"
#include "game/core/PaidDay.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/vip/rules/VipHelp.h"
#include <algorithm>

static constexpr const char *CREATE_VIP_TIME = "Create_Vip_Time", *VIP_FREE_RESTART = "VIP_FREE_RESTART", *VIP_FREE_LOTTERY = "VIP_FREE_LOTTERY";
static constexpr const char* OTHER_LEVEL = "Vip_Ended";
static const std::vector<VipLevelMessage> NO_LEVELS;

struct VipManager::Inner final : TableListener {
    Table<VipLevelMessage> table{"VipLevelMessage", NO_LEVELS, &VipLevelMessage::level, &VipLevelMessage::mend};
    std::vector<VipLevelMessage> vipLevelMessages;  // by level
    DateTime create_vip;
    VIPInf nobody;
    VIPInf* installed = nullptr;

    Inner() {
        table.needsRows = true;
        table.listeners.push_back(this);
    }
    void reloaded(AnyTable&) override { current().LoadConfig(); }
    Row<VipLevelMessage> row(int level) const {
        const auto found = std::ranges::find(vipLevelMessages, level, &VipLevelMessage::level);
        return found == vipLevelMessages.end() ? nullptr : &*found;
    }
    Row<VipLevelMessage> now() const { return row(current().getVipLevel()); }
};

VIPInf* VipManager::Screens::operator->() const { return current().inner->installed ? current().inner->installed : &VIPInf::current(); }

VipManager::VipManager() : inner(new Inner) {
    restoreStart();
    LoadConfig();
}
VipManager::~VipManager() { delete inner; }

// --- The table ---

void VipManager::Initialize(VIPInf& inf) {
    inner->installed = &inf;
    restoreStart();
    LoadConfig();
}
void VipManager::restoreStart() {
    inner->create_vip = {longOf(PlayerUtils::GetString(CREATE_VIP_TIME), DateTime::of(2014, 1, 1).ticks)};
    if (PaidDay::begins(inner->create_vip))
        Save();
}
void VipManager::Save() const { PlayerUtils::Save(CREATE_VIP_TIME, std::to_string(inner->create_vip.ticks)); }

// Items start at level 1, which would already be a level of VIP.
static void levelWithoutVip() {
    Item& vip = ItemManager::instance->GetItem(ItemID::VIP);
    if (vip.Count() > 0 || vip.Level() <= 0)
        return;
    vip.setLevel(0);
    vip.Save();
}

void VipManager::LoadConfig() {
    logDetail("开始加载VIP的配置信息");
    const std::vector<VipLevelMessage>& rows = inner->table.rows();
    inner->vipLevelMessages.clear();
    OnConfigLoadFinshed(rows);
    modifyVipLevel();
    levelWithoutVip();
}
void VipManager::OnConfigLoadFinshed(const std::vector<VipLevelMessage>& datas, bool) {
    for (const VipLevelMessage& row : datas)
        inner->vipLevelMessages.emplace_back(row).analyzeData();
    std::ranges::stable_sort(inner->vipLevelMessages, [](const VipLevelMessage& a, const VipLevelMessage& b) { return a.CompareTo(b) < 0; });
}

static int daysLeft(const VipLevelMessage& row, DateTime since) {
    const long long gone = (VipHelp::getToday().ticks - since.ticks) / DateTime::DAY;
    return int(std::clamp<long long>(row.time - gone, 0, std::max(row.time, 0)));
}
static bool isOver(const VipLevelMessage& row, DateTime since) { return row.time > 0 && daysLeft(row, since) < 1; }

// Ends a level whose days are over. It is kept as the other level, because the clock may only be ahead: of the two, the higher
// one that isn't over counts.
void VipManager::modifyVipLevel() {
    const std::string other = PlayerUtils::GetString(OTHER_LEVEL);  // "level start"
    const int level = getVipLevel(), otherLevel = intOf(other.substr(0, other.find(' ')));
    const DateTime otherStart{longOf(other.substr(other.find(' ') + 1))};
    const Row<VipLevelMessage> row = inner->row(level), otherRow = inner->row(otherLevel);
    const bool ends = row && isOver(*row, inner->create_vip);
    const bool returns = otherRow && !isOver(*otherRow, otherStart) && (ends || otherLevel > level);
    if (!ends && !returns)
        return;
    PlayerUtils::Save(OTHER_LEVEL, textOf("{} {}", level, inner->create_vip.ticks));
    if (returns) {
        setLevel(otherLevel);
        inner->create_vip = otherStart;
        Save();
    } else {
        ItemManager::instance->SetItemCount(ItemID::VIP, 0);
    }
}

// --- Levels ---

int VipManager::getVIPLevelNumber() const { return rowsFrom(*inner, 1); }
int VipManager::getVipLevel() const {
    const Item& vip = ItemManager::instance->GetItem(ItemID::VIP);
    return vip.Count() > 0 ? std::clamp(vip.Level(), 0, std::max(getVIPLevelNumber(), 1)) : 0;
}
bool VipManager::hasEnded() const { return getVipLevel() == 0 && !PlayerUtils::GetString(OTHER_LEVEL).empty(); }
bool VipManager::hasNextLevel() const { return getVipLevel() < getVIPLevelNumber(); }
int VipManager::nextLevelPrice() const { return getVIPShowMessage(getVipLevel() + 1).price; }
std::string VipManager::getVIPNameByLevel(int level) const { return inner->row(level) ? inner->row(level)->name : ""; }
std::string VipManager::getLevelIconName(int levelID) const { return inner->row(levelID) ? inner->row(levelID)->IconName : ""; }
VIPPanelShowMessage VipManager::getVIPShowMessage(int level) const {
    const Row<VipLevelMessage> row = inner->row(level == 0 ? 1 : level);
    if (!row)
        return {};
    return {.levelID = row->level,
            .levelName = row->name,
            .dailyRewards = row->getVipProps(),
            .dailyShowRewards = row->getVipShowProps(),
            .showMessages = row->getVipShowAttrs(),
            .price = row->price,
            .time = row->time < 1 ? "终身" : textOf("{}天", row->time),
            .iconName = row->IconName};
}
int VipManager::getVipRemainTime() const {
    const Row<VipLevelMessage> row = inner->now();
    return row ? daysLeft(*row, inner->create_vip) : 0;
}

// Each day has keys of its own, so a new day starts from 0.
static std::string keyOfDay(std::string_view use = {}) { return textOf("{}{}", use, VipHelp::getToday().ticks); }
static void useOne(std::string_view use) { PlayerUtils::Save(keyOfDay(use), sumWithin(PlayerUtils::GetInt(keyOfDay(use)), 1)); }

bool VipManager::levelUp() {
    VipLevelUpToLevel(getVipLevel() + 1);
    return true;
}
void VipManager::setLevel(int level) {
    if (!ItemManager::instance->owns(ItemID::VIP))
        ItemManager::instance->AddItem(ItemID::VIP, 1);
    ItemManager::instance->UpgradeItemTo(ItemID::VIP, level);
}
void VipManager::VipLevelUpToLevel(int toLevel) {
    setLevel(std::clamp(toLevel, 1, std::max(getVIPLevelNumber(), 1)));
    inner->create_vip = PaidDay::today();
    PlayerUtils::Save(keyOfDay(), 0);
    Save();
}
void VipManager::BuyVIP(PayReason reason, int param2, PayPos path, const CallBack_Void_BII& call, const std::string& extra) {
    const Row<VipLevelMessage> next = inner->row(getVipLevel() + 1);
    if (!next)
        return;
    MoneyOffer::sellAt(float(next->price), {reason, ItemID::VIP, next->level, param2, path, extra}, [&] {
        levelUp();
        announceLevel();
        call(true, 0, 0);
    });
}
void VipManager::announceLevel() const {
    const std::string tip = textOf("恭喜你已经升级为：{}!", getVIPNameByLevel(getVipLevel()));
    logDetail("{}", tip);
    Tips::show(tip);
}

// --- What a level brings ---

bool VipManager::isTodayCanGetDailyReward() const { return PlayerUtils::GetInt(keyOfDay()) == 0; }
std::vector<ItemStack> VipManager::getVipDailyReward() {
    logInfo("开始领取物品，当前玩家的VIP等级是：{}", getVipLevel());
    const Row<VipLevelMessage> row = inner->now();
    if (!row || !isTodayCanGetDailyReward())
        return {};
    const std::vector<ItemStack> gifts = row->getVipProps();
    PlayerUtils::Save(keyOfDay(), 1);
    for (const ItemStack& gift : gifts)
        ItemManager::instance->AddItem(gift.itemId, gift.count);
    Save();
    return gifts;
}
void VipManager::takeDailyRewardWithTip() {
    std::string tip;
    for (const ItemStack& gift : getVipDailyReward())
        tip += textOf("恭喜获得{}{}个！\n", ItemManager::instance->GetItem(gift.itemId).name, gift.count);
    if (!tip.empty())
        Tips::show(tip);
}

int VipManager::getVIPFreeResurrectMaxTime() const { return inner->now() ? inner->now()->getFreeRestartTime() : 0; }
int VipManager::getLeftFreeResurrectNum() const {
    return getVipLevel() > 0 ? getVIPFreeResurrectMaxTime() - PlayerUtils::GetInt(keyOfDay(VIP_FREE_RESTART)) : 0;
}
void VipManager::useFreeResurrectChance() { useOne(VIP_FREE_RESTART); }
void VipManager::modifyVIPFreeRestart() { ItemManager::instance->SetItemCount(ItemID::Resurrect, getVIPFreeResurrectMaxTime()); }

int VipManager::getVIPFreeLotteryTime() const { return inner->now() ? inner->now()->getFreeLotteryTime() : 0; }
bool VipManager::haveFreeLottery() const { return PlayerUtils::GetInt(keyOfDay(VIP_FREE_LOTTERY)) < getVIPFreeLotteryTime(); }
void VipManager::useFreeLottery() { useOne(VIP_FREE_LOTTERY); }

std::string VipManager::getBuffCoinAdd() const { return inner->now() ? inner->now()->getCoinAdd() : ""; }
std::string VipManager::getBuffScoreAdd() const { return inner->now() ? inner->now()->getScoreAdd() : ""; }
std::string VipManager::getBuffPropTimeAdd() const { return inner->now() ? inner->now()->getPropTimeAdd() : ""; }
