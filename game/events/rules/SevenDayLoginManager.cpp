#include "game/events/rules/SevenDayLoginManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/Counting.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/weapons/rules/WeaponConfig.h"

static constexpr const char* KEY_DAY = "seven_day_login_num";
static constexpr const char* KEY_TAKEN = "seven_day_login_reward_state";
static constexpr const char* KEY_ENTERED = "seven_day_login_first_enter_today";
static constexpr const char* KEY_DATE = "seven_day_login_record_date";
static const std::vector<SevenDayRewardVO> NO_ROWS;

int SevenDayRewardVO::countFor(bool vip) const { return vip && MultyRation >= 2 ? withinInt((long long)nCount * MultyRation) : nCount; }

const char* SevenDayRewardVO::ParseVO(SevenDayRewardVO& row) {
    // The piles of coins and diamonds by the day's place in the week; null stands for the item's own picture.
    static constexpr const char* PICTURES[] = {"shop_6", "shop_1", "shop_6", nullptr, "shop_6", "shop_2", nullptr};
    if (row.DayNum < 1)
        return "DayNum";
    if (!ItemManager::instance->has(row.ItemId))
        return "ItemId";
    const Item& item = ItemManager::instance->GetItem(row.ItemId);
    const char* pile = PICTURES[row.DayNum % SevenDayLoginManager::WEEK];
    row.ItemName = item.name;
    row.SpriteName = pile ? pile : item.spriteName;
    return row.nCount < 1 ? "nCount" : nullptr;
}
void SevenDayRewardVO::describe(Description<SevenDayRewardVO>& d) { FIELDS(d, DayNum, ItemId, nCount, MultyRation); }

SevenDayLoginManager::SevenDayLoginManager() : rewards(SEVEN_DAY_LOGIN_REWARD_CFG_NAME, NO_ROWS, nullptr, &SevenDayRewardVO::ParseVO) {
    rewards.needsRows = true;
}

// Of two rows for one day the later one counts.
Row<SevenDayRewardVO> SevenDayLoginManager::GetSevenDayRewardVO(int nDayIndex) const {
    Row<SevenDayRewardVO> found;
    for (const SevenDayRewardVO& row : rewards.rows())
        if (row.DayNum == nDayIndex)
            found = &row;
    return found;
}

int SevenDayLoginManager::nAlreadyLoginDayNum() const { return max(PlayerUtils::GetInt(KEY_DAY, 1), 1); }
void SevenDayLoginManager::setAlreadyLoginDayNum(int day) { PlayerUtils::Save(KEY_DAY, day); }
bool SevenDayLoginManager::bIsLoginRewardGotten() const { return PlayerUtils::GetInt(KEY_TAKEN) == 1; }
void SevenDayLoginManager::setLoginRewardGotten(bool taken) { PlayerUtils::Save(KEY_TAKEN, int(taken)); }
bool SevenDayLoginManager::isFirstEnterGameToday() const { return PlayerUtils::GetInt(KEY_ENTERED) == 0; }
void SevenDayLoginManager::setFirstEnterGameToday(bool first) { PlayerUtils::Save(KEY_ENTERED, int(!first)); }

void SevenDayLoginManager::ResetData() {
    const DateTime now = Clock::now();
    const std::string record = PlayerUtils::GetString(KEY_DATE);
    DateTime last;
    const bool known = DateTime::read(record, last);
    if (known && now.date() == last.date())
        return;
    PlayerUtils::Save(KEY_DATE, now.text());
    if (known && now < last)  // The clock was ahead. Today brings nothing, tomorrow the next day.
        return;
    setAlreadyLoginDayNum(record.empty() ? 1 : sumWithin(nAlreadyLoginDayNum(), bIsLoginRewardGotten()));
    setFirstEnterGameToday(true);
    setLoginRewardGotten(false);
}

static std::string grantSpecialWeapon() {
    constexpr int WEAPON = SevenDayLoginManager::SPECIAL_WEAPON;
    ItemManager& items = ItemManager::current();
    const bool owned = items.owns(WEAPON);
    if (!owned)
        items.AddItem(WEAPON, 1);
    const HeroId hero = WeaponConfig::FindWeaponOwner(WeaponId(WEAPON));
    return textOf("{}{}专属高级武器:\n{}", owned ? "你已经拥有" : "恭喜你获得了", items.GetItem(hero.value).name, items.GetItem(WEAPON).name);
}

std::string SevenDayLoginManager::claim(bool vip) {
    if (bIsLoginRewardGotten())
        return "今日奖励已领取，请明天再来";
    const int day = nAlreadyLoginDayNum();
    const Row<SevenDayRewardVO> reward = GetSevenDayRewardVO(day <= WEEK ? day : WEEK + 1 + (day - 1) % WEEK);
    if (!reward)
        return "领奖失败";
    setLoginRewardGotten(true);
    if (day == WEEK)
        return grantSpecialWeapon();
    ItemManager::instance->AddItem(reward->ItemId, reward->countFor(vip));
    return textOf("恭喜你获得了:{} x{}", reward->ItemName, reward->countFor(vip));
}

void SevenDayLoginManager::describe(Description<SevenDayLoginManager>& d) { d.plain(); }
