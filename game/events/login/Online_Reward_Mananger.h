#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/events/rules/OnlineRewardData.h"

class Label;

// The online-reward button. It counts down to the next reward of the day and opens Online_Reward_Panel. Each wait
// runs from the previous claim, the first from when the game is first open that day. The saved keys carry the date.
class Online_Reward_Mananger : public Component {
public:
    static constexpr const char* File_Name = "Online_Reward_Config";

    Online_Reward_Mananger();

    // Today's saved keys: the number of claims, the time of the last one, and whether a double reward was taken.
    static std::string GetTime();
    static std::string LastGetTime();
    static std::string GetDouble(int number);
    static std::string getToday();
    static int claimsToday();

    static void startFirstWait();       // when the day has begun or the title opens; a wait that has begun goes on
    static void TrueGetNormalReward();  // counts a claim and restarts the wait
    static void TryeGetDoubleReward();
    static bool isGetDouble();

    Row<OnlineRewardData> offered() const;  // null when the table has no rows
    bool isReady() const { return secondsLeft == 0; }
    const std::string& countdown() const;
    void RefreshTime();
    void OnGetReward();

    void enabled() override { RefreshTime(); }
    void frameStep(float) override;
    static void describe(Description<Online_Reward_Mananger>& d);

private:
    void showTime();

    // What RefreshTime() read from the save, so that counting down builds no keys.
    struct Waiting {
        long long day = -1;
        std::string claimsKey;
        int claims = 0;
        long long since = 0, seconds = 0;  // `since` is in ticks, and 0 when there is no reward
    } waiting;
    Table<OnlineRewardData> rewardDatas;
    Ref<Label> remainTime;
    Ref<Node> redpointSprite;
    int secondsLeft = -1;        // −1: there is no reward
    long long secondShown = -1;  // of the clock; the label is rebuilt only when it changes
};
