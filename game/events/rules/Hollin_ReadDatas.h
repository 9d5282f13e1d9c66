#pragma once
#include "engine/base/Current.h"
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/LittleLevelData.h"

// The four activities of the partner edition's page.
struct Hollin_Exclusive_Reward {  // a gift each day
    struct Group {
        std::vector<int> drops, weights;
    };  // ids of "DropConfig", and the chance of each in percent
    std::string activityName, spriteName, description, descUp;
    std::vector<Group> rewardItems;
    std::vector<int> getExclusiveReward() const;  // one drop of each group, or none
};
struct Hollin_Exclusive_Dungeons {  // a level of its own
    std::string activityName, spriteName, descUp, descDown;
    int itemID = 0, itemRate = 0;  // what it may bring, and the chance in percent
    Row<LittleLevelData> levelData;
    int getReward(bool firstTime) const;  // −1: nothing. The first time is sure
};
struct Hollin_Exclusive_Mission {  // a chain of levels
    std::string activityName, spriteName, descUp;
    std::vector<Row<LittleLevelData>> levelData;
    std::vector<int> rewardItem;  // ids of "DropConfig"
};
struct Hollin_Exclusive_HappyHit {
    std::string activityName, spriteName, descUp, descDown;
};  // eggs

// The partner edition's activities and levels, made after the level map. An activity without a row is null, and the page
// leaves it out. Ask again instead of keeping rows: a newer table replaces them.
class Hollin_ReadDatas : public Current<Hollin_ReadDatas> {
public:
    static constexpr Instance self{};

    Hollin_ReadDatas();
    ~Hollin_ReadDatas();
    static constexpr const char* Hollin_Activity_File = "Hollin_Activity_Config";
    static constexpr const char* Hollin_Activity_Level = "Hollin_Activity_Level_Config";

    int pendingChainReward = 0;  // of PendingRewards: today's chain was just completed and its reward is still to be shown

    // Each reads both tables anew. If none is called, they are read at first use.
    void Initialize() { LoadConfig(); }
    void readAllData() { LoadConfig(); }
    void LoadConfig();

    // For testers
    static void changeChannelToHollin();
    static void changeActivityToChristmas();
    static void changeMissionToLast();

    const std::vector<LittleLevelData>& exclusiveLevelData() const;
    Row<LittleLevelData> exclusiveLevel(LevelId level) const;  // 1 …: those of the chain, then the dungeon
    Row<Hollin_Exclusive_Reward> hollinExclusiveReward() const;
    Row<Hollin_Exclusive_Dungeons> hollinExclusiveDungeons() const;
    Row<Hollin_Exclusive_Mission> hollinExclusiveMission() const;
    Row<Hollin_Exclusive_HappyHit> hollinExclusiveHappyHit() const;

private:
    struct Inner;
    Inner* const inner;
};
