#pragma once
#include <string>
#include <vector>

struct RewardItem {
    std::string id;  // of a ConsumerItem
    int amount = 0;
};

// A mission with saved progress. Reaching exactly `progress` pays its rewards into the saved amounts of ConsumerItem.
struct MissionItem {
    std::string id, name, description;
    int number = 0, progress = 0, order = 0, score = 0;
    std::vector<RewardItem> rewards;

    int CurProgress() const;
    void SetCurProgress(int value) const;
    int Completed() const;
    void SetCompleted(int value) const;
    static void SetCompleteById(const std::string& id);

    const RewardItem& Item(int index) const { return rewards.at(std::size_t(index)); }
    void AddReward(RewardItem reward) { rewards.push_back(std::move(reward)); }
    void MissionComplete() const;
};
