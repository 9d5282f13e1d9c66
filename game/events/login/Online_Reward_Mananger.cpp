#include "game/events/login/Online_Reward_Mananger.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/Counting.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/events/login/Online_Reward_Panel.h"

static constexpr const char* Online_Prefix = "OnlineReward";
static constexpr const char* Online_Get_Time = "Get_Time";
static constexpr const char* Online_Last_Get_Time = "Last_Get_Time";
static constexpr const char* Online_Double_Reward = "Get_Double_Reward";
static const std::vector<OnlineRewardData> NO_ROWS;

static void restartWait() { PlayerUtils::Save(Online_Reward_Mananger::LastGetTime(), std::to_string(Clock::now().ticks)); }

// Some dates of a year share their keys: "2026111" is both January 11 and November 1. The claims of the earlier day don't
// count on the later one.
static void forgetOtherDay() {
    using Button = Online_Reward_Mananger;
    const DateTime last{longOf(PlayerUtils::GetString(Button::LastGetTime()))};
    if (last.ticks <= 0 || last.date() == Clock::now().date())
        return;
    PlayerUtils::Delete(Button::GetTime());
    PlayerUtils::Delete(Button::LastGetTime());
}

Online_Reward_Mananger::Online_Reward_Mananger() : rewardDatas(File_Name, NO_ROWS, nullptr, &OnlineRewardData::anaylseData) {}

std::string Online_Reward_Mananger::getToday() {
    const DateTime now = Clock::now();
    return textOf("{}{}{}", now.year(), now.month(), now.day());
}
std::string Online_Reward_Mananger::GetTime() { return Online_Prefix + getToday() + Online_Get_Time; }
std::string Online_Reward_Mananger::LastGetTime() { return Online_Prefix + getToday() + Online_Last_Get_Time; }
int Online_Reward_Mananger::claimsToday() { return max(PlayerUtils::GetInt(GetTime()), 0); }
std::string Online_Reward_Mananger::GetDouble(int number) { return textOf("{}{}{}{}", Online_Prefix, getToday(), Online_Double_Reward, number); }

void Online_Reward_Mananger::startFirstWait() {
    if (PlayerUtils::GetString(LastGetTime()).empty())
        restartWait();
}
void Online_Reward_Mananger::TrueGetNormalReward() {
    PlayerUtils::Save(GetTime(), claimsToday() + 1);
    restartWait();
}
void Online_Reward_Mananger::TryeGetDoubleReward() { PlayerUtils::Save(GetDouble(claimsToday() + 1), 1); }
bool Online_Reward_Mananger::isGetDouble() { return PlayerUtils::GetInt(GetDouble(claimsToday() + 1)) != 0; }

Row<OnlineRewardData> Online_Reward_Mananger::offered() const {
    const std::vector<OnlineRewardData>& rows = rewardDatas.rows();
    return rows.empty() ? nullptr : &rows[min(std::size_t(claimsToday()), rows.size() - 1)];
}

const std::string& Online_Reward_Mananger::countdown() const { return remainTime->text(); }

void Online_Reward_Mananger::frameStep(float) {
    const long long now = Clock::now().ticks;
    if (now / DateTime::SECOND == secondShown)
        return;
    const bool clockSetBack = now < waiting.since;
    if (now / DateTime::DAY != waiting.day || PlayerUtils::GetInt(waiting.claimsKey) != waiting.claims || clockSetBack)
        RefreshTime();
    else
        showTime();
}

void Online_Reward_Mananger::RefreshTime() {
    forgetOtherDay();
    const long long now = Clock::now().ticks;
    waiting = {now / DateTime::DAY, GetTime(), PlayerUtils::GetInt(GetTime())};
    if (const Row<OnlineRewardData> reward = offered()) {
        waiting.seconds = reward->time * 60LL;
        waiting.since = longOf(PlayerUtils::GetString(LastGetTime()));
        if (waiting.since <= 0 || waiting.since > now) {
            restartWait();
            waiting.since = now;
        }
    }
    showTime();
}

void Online_Reward_Mananger::showTime() {
    const long long now = Clock::now().ticks;
    secondShown = now / DateTime::SECOND;
    secondsLeft = waiting.since > 0 ? max(withinInt(waiting.seconds - (now - waiting.since) / DateTime::SECOND), 0) : -1;
    remainTime->setText(secondsLeft > 0 ? minutesText(secondsLeft) : isReady() ? "领取" : "");
    if (redpointSprite)
        redpointSprite->setActive(isReady());
}

void Online_Reward_Mananger::OnGetReward() {
    if (!offered())
        return;
    markPage(PageMark::OnlineReward);
    Online_Reward_Panel::Show(*this, -1);
}

void Online_Reward_Mananger::describe(Description<Online_Reward_Mananger>& d) {
    FIELDS(d, remainTime, redpointSprite);
    MESSAGES(d, OnGetReward);
}
