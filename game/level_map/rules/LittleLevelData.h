#pragma once
#include "game/core/Ids.h"
#include <string>
#include <vector>
struct LittleConfigTmp;
template <class T> class Description;

enum class LockState {
    Close = -1,  // not reached
    Lock = 0,    // reached, but it asks for more stars
    Open = 1,
    Complete = 100  // can be played; was won
};

// A level: what its table says, and how far the player is with it. Levels of the map are found in
// DatasClass and stay the same objects as long as the game runs, also when newer tables arrive.
//
// Each change of the progress is saved at once.
class LittleLevelData {
public:
    enum Note {
        Note_Base_Role_And_Weapon_Level = 1,
        Note_Base_Role_Level,
        Note_Baes_Weapon_Level,
        Note_Base_Fail_Combo,
        Note_Base_Fail_Times,
        Note_Base_Pet_Level
    };

    int id = 0, bigLevelId = 0;
    bool isOfEdition = false;  // of the partner edition's page, where levels have no progress of their own
    std::string levelName, levelDifficult, spriteName;
    int levelcost = 0, levelGift = 0, levelOpenCondition = 0;
    int minRoleLevel = 0, minWeaponLevel = 0, minFailedTime = 0, minPetLevel = 0, rateToNoteAtFistTimes = 0;
    std::vector<int> levelConditionsIds, unDoneMissionIds, curDropItemIds, noticeUpgradeTypes;
    std::vector<int> rewardItemIds;                // shown by the older level screens; no table fills it
    std::vector<std::vector<int>> levelRewardIds;  // drops for the first, second and third star
    std::vector<std::vector<int>> vipRewardIds;    // drops for VIP level 1, 2 …

    void parse(const LittleConfigTmp& row, bool isHollin);  // isHollin: of the edition
    void Init();                                            // the progress from the saved game

    // The keys under which a level's values stand in the preferences.
    static std::string getKey(std::string_view name, int levelId);
    static std::string getStateKey(int levelId);
    static std::string getStarKey(int levelId);

    LockState LevelStatue() const { return levelState; }
    int Star() const { return star; }  // 0 to 3, the best so far
    int ChallengeTimes() const { return starTimes; }
    int SuccessTimes() const { return successTimes; }
    int FailedTimes() const { return failedTimes; }
    int FailedComboTimes() const { return failedCombo; }  // failures in a row: 0, 2, 3 …; a win doesn't end it
    bool IsLastFailed() const { return isLastFailed; }
    bool HasNoteUpgrade() const { return hasNoteUpgrade; }  // an upgrade was suggested once
    bool HasShown() const { return hasShown; }              // its gift was shown
    bool HasCollectRewardForStar(int star) const;

    void SaveState(LockState state, bool sendEvent = true) const;  // raises LevelStatueEvent; Open moves the item GameLevel on
    void SaveStar(int stars) const;                                // fewer than before change nothing
    void SaveChallengeTimes(int times) const;
    void SaveSuccessTimes(int times) const;
    void SaveFailedTimes(int times) const;
    void SaveFailedComboTimes(int times) const;
    void SaveIsLastFailed(bool failed) const;
    void SaveHasNoteUpgrade(bool noted) const;
    void SaveHasShown(bool shown) const;
    void SaveCollectedRewardForStar(int star, bool collected) const;
    static void describe(Description<LittleLevelData>& d);  // for ConfigParser

private:
    // The player's progress. It can change in a const level, because look-ups return rows, and a row is const.
    mutable LockState levelState = LockState::Close;
    mutable int star = 0, starTimes = 0, failedTimes = 0, successTimes = 0, failedCombo = 0;
    mutable bool isLastFailed = false, hasNoteUpgrade = false, hasShown = false;
};
