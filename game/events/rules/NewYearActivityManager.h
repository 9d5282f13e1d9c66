#pragma once
#include "engine/base/Current.h"
#include "engine/data/Table.h"
#include "game/events/rules/BossAttackType.h"
#include "game/events/rules/QuenthVO.h"

enum class EQuenthHelpType { RoleWakeUp, BuyPet, BuyWeapon, EnchantWeapon, UpgradePet, UpgradeWeapon, UpgradeRole, None, _End, _Beg = RoleWakeUp };

// The holiday boss: its levels, how far the player is, and its hit points in the current fight.
// "Next" is the level that is fought next; the last one is fought again and again.
class NewYearActivityManager : public Current<NewYearActivityManager> {
public:
    static constexpr Instance instance{};
    static constexpr int NEXT = -1;  // in place of a level

    NewYearActivityManager();
    ~NewYearActivityManager();

    // Saved at once.
    int CurQuenthLevel() const;             // levels completed
    void setCurQuenthLevel(int completed);  // the number of levels or more changes nothing
    int CurQuenthExp() const;               // towards the next one
    void setCurQuenthExp(int experience);

    // Hit points in the current fight. They are not saved.
    int CurQuenthBlood();  // full before the first blow
    void setCurQuenthBlood(int hitPoints);

    int tagBossLevel = 0;  // the level whose boss was last summoned on the entry screen; not saved

    // Settles a fight: a win, or a loss whose experience fills the row, completes the level. Then its chest waits in PendingRewards.
    // Returns the number there, or 0. The boss is at full strength afterwards.
    int settle(bool won, int minionsKilled);
    // The hero has fallen, and may still be revived. Should the fight never be settled, its experience up to now counts.
    void keepLoss(int minionsKilled);
    void settleKeptLoss();  // after the fight was left, or at the next start

    // Of the next level.
    int CurQuenthBloodMax() const;  // at least 1
    int CurQuenthExpNeed() const;   // at least 1
    int GetCurPhysicalNeed() const;
    int GetCurLastBeatHP() const;
    const std::vector<int>* GetCurVecAngryHP() const;    // from the highest down; null if there is no such level
    std::vector<QuenthRwdVO> GetCurQuenthRwdVO() const;  // one of its groups of rewards, drawn once

    Row<QuenthVO> GetQuenthVOByIndex(int level = NEXT) const;
    const std::vector<BossStepConfig>* GetBossStepCfgVO(int level = NEXT) const;  // from the highest hit points down, never empty
    int GetQuenthExpMax(int level) const;                                         // of the level after this one
    int GetBossLevelAttack(BossAttackType type) const;
    EQuenthHelpType GetQuenthHelpType() const;  // what would help the player most
private:
    long long experienceOfFight(int minionsKilled);
    int settleWith(bool won, long long gained);

    struct Inner;
    Inner* const inner;
};
