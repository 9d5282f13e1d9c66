#pragma once
#include <string>

// An upgrade with a saved level. Every write of level 1, and of level 5, is counted over all upgrades.
struct UpgradeItem {
    // By level.
    static constexpr int levelCost[] = {500, 750, 1500, 3000, 5000};
    static constexpr int magnetLastTime[] = {0, 1, 3, 6, 10, 15};
    static constexpr int invincibleLastTime[] = {0, 1, 2, 3, 4, 6};
    static constexpr int luckyIncrease[] = {0, 1, 3, 6, 10, 15};
    static constexpr int vitalIncrease[] = {0, 1, 2, 3, 4, 5};

    std::string id, name, description;

    int Level() const { return GetLevelById(id); }
    void SetLevel(int level) const;
    static int GetLevelById(const std::string& id);
    static int CurLevel1();
    static void SetCurLevel1(int count);
    static int CurLevel5();
    static void SetCurLevel5(int count);
};
