#include "game/activities/rules/PrizeCupDataManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/Counting.h"
#include "game/core/ItemID.h"
#include "game/core/PlayerUtils.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include <algorithm>

static constexpr const char* KEY_REWARDS = "PrizeCupRewardStatus";
static constexpr const char* KEY_LONGEST = "keep_login_days_max";
static constexpr const char* KEY_STREAK = "keep_login_days_cur";
static constexpr const char* KEY_TOTAL = "keep_login_days_all";
static constexpr const char* KEY_DATE = "last_login_date";
static constexpr const char *KEY_DATE_BEFORE = "login_date_before_last", *KEY_STREAK_BEFORE = "keep_login_days_before_last";
static constexpr struct {
    int cups, itemId, count;
} REWARDS[PrizeCupDataManager::TIERS] = {{3, ItemID::Coin, 5000}, {10, ItemID::Diamond, 20}, {17, ItemID::Diamond, 100}, {20, ItemID::None, 1}};
static const std::vector<PrizeCupVO> NO_ROWS;

static bool isTier(int index) { return index >= 0 && index < PrizeCupDataManager::TIERS; }

PrizeCupDataManager::PrizeCupDataManager() : cups("PrizeCup", NO_ROWS) {}

void PrizeCupDataManager::created() {
    instance = this;
    if (cups.rows().empty())
        logError("Load PrizeCup.xml Error!");
    const std::string status = PlayerUtils::GetString(KEY_REWARDS, "0:0:0:0");
    int tier = 0;
    for (const std::string_view flag : Parts(status, ':'))
        if (isTier(tier))
            vecRewardStatus[tier++] = flag == "1";
    readCounters();
}

// --- Cups and their rewards ---

bool PrizeCupDataManager::isCupIsDone(int cupId) const {
    return cupId >= 0 && cupId < int(cups.rows().size()) && cups.rows()[std::size_t(cupId)].IsDone();
}

int PrizeCupDataManager::getOwnCupNum(bool updateAtOnce) {
    if (updateAtOnce)
        nOwnCupNum = int(std::count_if(cups.rows().begin(), cups.rows().end(), [](const PrizeCupVO& cup) { return cup.IsDone(); }));
    return nOwnCupNum;
}

int PrizeCupDataManager::getRwdNeedCupNum(int nIndex) { return isTier(nIndex) ? REWARDS[nIndex].cups : 0; }
bool PrizeCupDataManager::isRwdGotten(int nIndex) const { return isTier(nIndex) && vecRewardStatus[nIndex]; }
bool PrizeCupDataManager::isRwdGettable(int nIndex) {
    return isTier(nIndex) && getOwnCupNum(nIndex == 0) >= REWARDS[nIndex].cups && !vecRewardStatus[nIndex];
}
void PrizeCupDataManager::setRwdGotten(int nIndex) {
    if (isTier(nIndex)) {
        vecRewardStatus[nIndex] = true;
        saveRewardStatus();
    }
}
void PrizeCupDataManager::saveRewardStatus() const {
    std::string status;
    for (const bool taken : vecRewardStatus)
        status += textOf("{}{}", status.empty() ? "" : ":", int(taken));
    PlayerUtils::Save(KEY_REWARDS, status);
}

DropItem PrizeCupDataManager::getPrizeCupReward(int nCupNum) {
    DropItem best;
    for (const auto& reward : REWARDS)
        if (nCupNum >= reward.cups)
            best = {1, reward.itemId, reward.count};
    return best;
}

// --- Login days ---

void PrizeCupDataManager::readCounters() {
    nLoginDaysMax = PlayerUtils::GetInt(KEY_LONGEST, 1);
    nLoginDaysCur = PlayerUtils::GetInt(KEY_STREAK, 1);
    nLoginDaysAll = PlayerUtils::GetInt(KEY_TOTAL, 1);
}

void PrizeCupDataManager::initLoginDateData() {
    if (TarnellSDK::instance)
        TarnellSDK::instance->OnGotPackageListData.add(this, &PrizeCupDataManager::initLoginDateData);
    readCounters();
    const std::string saved = PlayerUtils::GetString(KEY_DATE), server = ServerData::GetStringParam("datetime", saved);
    DateTime last, today;
    const bool known = DateTime::read(server, today), first = !DateTime::read(saved, last);
    const bool newDay = known && (first || today.date() != last.date());
    if (newDay)
        countDay(server, first, last, today);
    UIBigGiftsManager::current().loginDays = nLoginDaysAll;
    UIBigGiftsManager::current().LoadOpenGiftSvrCtrl(newDay);
}

void PrizeCupDataManager::countDay(const std::string& date, bool first, DateTime last, DateTime today) {
    PlayerUtils::Save(KEY_DATE, date);
    if (first)
        countFirstDay();
    else
        countNewDay(last.date(), today.date());
    PlayerUtils::Save(KEY_LONGEST, nLoginDaysMax);
    PlayerUtils::Save(KEY_STREAK, nLoginDaysCur);
    PlayerUtils::Save(KEY_TOTAL, nLoginDaysAll);
}

void PrizeCupDataManager::countFirstDay() {
    nLoginDaysMax = nLoginDaysCur = nLoginDaysAll = 1;
    // A player who began without the server keeps his login rewards: starting their week again would grant them twice.
    const Ref<SevenDayLoginManager> week = SevenDayLoginManager::instance;
    if (week && week->nAlreadyLoginDayNum() == 1 && !week->bIsLoginRewardGotten()) {
        week->setAlreadyLoginDayNum(1);
        week->setFirstEnterGameToday(true);
    }
}

// How long a streak is after a login today, if it had this length on its last day. It never runs over the turn of the year.
static int continued(int streak, DateTime last, DateTime today) {
    const long long days = (today.ticks - last.ticks) / DateTime::DAY;
    return today.year() == last.year() && (days == 0 || days == 1) ? sumWithin(streak, int(days)) : 1;
}

// The clock may have been wrong on the last day. So today may also continue the streak of the login day before it.
void PrizeCupDataManager::countNewDay(DateTime last, DateTime today) {
    DateTime beforeLast;
    DateTime::read(PlayerUtils::GetString(KEY_DATE_BEFORE), beforeLast);
    const int streakBefore = PlayerUtils::GetInt(KEY_STREAK_BEFORE);
    PlayerUtils::Save(KEY_DATE_BEFORE, last.dayText());
    PlayerUtils::Save(KEY_STREAK_BEFORE, nLoginDaysCur);
    nLoginDaysAll = sumWithin(nLoginDaysAll, 1);
    nLoginDaysCur = max(continued(nLoginDaysCur, last, today), continued(streakBefore, beforeLast, today));
    nLoginDaysMax = max(nLoginDaysMax, nLoginDaysCur);
}

void PrizeCupDataManager::describe(Description<PrizeCupDataManager>& d) { d.plain(); }
