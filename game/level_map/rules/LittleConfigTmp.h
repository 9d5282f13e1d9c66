#pragma once
#include <string>
template <class T> class Description;

// A level of the map as the table "littleLevel" has it: lists of ids are texts with "," between them.
// LittleLevelData holds them as numbers. design/make_levels.py writes the rows.
struct LittleConfigTmp {
    int levelID = 0;  // 1, 2, 3 … in the order of play; below 0: a level without a place of its own
    std::string levelName;
    int levelcost = 0;  // energy for a try
    std::string levelDifficult;
    std::string condition;      // of "LevelConditionConfig": what one, two and three stars ask for
    std::string missionString;  // of "MissionConfig"
    std::string droplist;       // of "DropConfig", as the four below: what can be found on the way
    std::string star1RewardIds, star2RewardIds, star3RewardIds;
    int levelOpenCondition = 0;                // stars that the player must have in all
    int levelGift = 0;                         // of "GiftConfig"; 0: none
    int bigLevelId = 0;                        // its chapter
    std::string noticeUpgradeTypes;            // when to suggest an upgrade first: the Note_ numbers of LittleLevelData
    int minRoleLevel = 0, minWeaponLevel = 0;  // a player with less gets a hint; below 1: never
    int minFailedTime = 0;                     // failures in a row after which an upgrade is suggested
    int minPetLevel = 0;
    int rateToNoteAtFistTimes = 0;  // percent: chance of a second hint
    std::string spriteName;
    std::string vipRewardIds;  // "5,6#7": more for VIP level 1, and for level 2
    static void describe(Description<LittleConfigTmp>& d);
};
