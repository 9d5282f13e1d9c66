#pragma once
#include "game/facade/UICurrencyType.h"
#include "game/facade/UISkillType.h"
#include "game/facade/UIconfig.h"
#include "game/facade/progress/ProgressGrantEvent.h"
#include "game/facade/progress/missionType.h"
#include <array>
#include <string>

enum class UIStateSet { Close, Open, Complete };

// The player's wallet and progress in the older menus: heroes, their two skill slots, equipment missions and bonuses, and
// chests. A part of NimUIInterface. Everything is saved at once. Heroes are given by index unless a comment says otherwise; their
// levels are those of the item store, which the present menus share.
class StoredProgress {
public:
    static constexpr int HEROES = UIconfig::RoleMax, LEVELS = UIconfig::RoleMaxLevel;
    static constexpr int MaxLevel = 5, MaxSkillLevel = 2;
    using PerHero = std::array<int, HEROES>;
    using Grid = std::array<std::array<int, LEVELS>, HEROES>;

    static int selectedHero();  // in the menus; the first one for any whom the older tables don't know

    // The wallet, which is separate from the items.
    int GetPlayerCurrency(UICurrencyType type) const;
    void AddPlayerCurrency(UICurrencyType type, int num);  // never below 0
    bool CostCurrency(UICurrencyType type, int num);       // false, and nothing happens, when there is less
    void PlayerAddTools(UICurrencyType type, int num);     // Tools_all adds that many of four kinds
    int getHeroDiamonts() const { return GetPlayerCurrency(UICurrencyType::Diamond); }
    void addHeroDiamonts(int delta) { AddPlayerCurrency(UICurrencyType::Diamond, delta); }
    void setHeroDiamonts(int diamonts);
    int getHeroCoins() const { return GetPlayerCurrency(UICurrencyType::Coin); }
    void addHeroCoins(int delta) { AddPlayerCurrency(UICurrencyType::Coin, delta); }
    void setHeroCoins(int number);

    // Heroes
    int getHeroLevel(int heroId) const;  // accepts the hero's item id or index; the next four need the item id
    int getHeroNextLevel(int heroId) const;
    void addHeroLevel(int heroId, int delta);
    void setHeroLevel(int heroId, int level);
    void setHeroUnlock(int heroId);  // raises the hero to level 1, but never lowers his level
    bool isCurHeroUnlock(int hero);
    void saveHeroUnlock(int hero);
    void UnlockHeroAtonce(int heroID);
    void OnUnlockHero(int hero);  // he was bought

    // Skill slots. A slot saves a skill by its place in this list: none, the two common skills, two of each hero, and the two that
    // belong to the slot's own hero.
    static constexpr UISkillType skilltype[] = {
        UISkillType::Skill_null, UISkillType::Lightning_Storm, UISkillType::Fire_Storm, UISkillType::Whirl_Wind,  UISkillType::Shadow_Step,
        UISkillType::Frost_Nova, UISkillType::Magic_Shield,    UISkillType::Snow_Ball,  UISkillType::Nature_help, UISkillType::Evil_change,
        UISkillType::Evil_skill, UISkillType::Specific_1,      UISkillType::Specific_2};
    int getHeroSkillLevel(int hero, int skillIndex) const;  // −1: the slot was never opened
    int getHeroNextSkillLevel(int hero, int skillIndex) const;
    void SetHeroSkillLevel(int hero, int skilllevel, int skillIndex);
    void addHeroSkillLevel(int hero, int delta, int skillIndex);
    UISkillType getHeroSkillType(int hero, int skillIndex) const;
    void SetHeroSkillType(int hero, UISkillType type, int skillIndex);
    int getRefreshTime() const;
    void setRefreshTime(int times);
    int getHeroRefreshTime(int hero, int skillindex) const;
    void setHeroRefreshTime(int hero, int skillindex, int times);

    // Equipment missions
    UIStateSet getMissionState(int role, int EquipID) const;  // never returns Close
    void setMissionState(int role, int EquipID, UIStateSet Completestate);
    bool getMissionConditionComplete(int roleID, int EquipID, int ConditionID) const;
    void SetMissionConditionComplete(int roleID, int EquipID, int ConditionID, bool isComplete);
    int getMissionTotalNum(int mission_index) const;
    int getCurrentMissionNum(int hero, int ItemId, const std::string& desc, int conditionIndex);  // 0 while the hero is locked
    bool isMissionComplete(int hero, int ItemId, const std::string& desc, int conditionIndex);
    int getCurrentMissionTypeValue(int hero, missionType type) const;  // −1 for kinds that aren't counted
    void reduceCurrentMissionTypeValue(int hero, missionType type, int reducevalue);
    void setcurMission(int hero, int ItemId, int conditionIndex, int missionvalue);
    void addcurMission(int hero, int ItemId, int conditionIndex, const std::string& desc);

    // What equipment changes. Until the first question for them, the saved bonuses aren't read.
    struct Values {
        PerHero EquipAttackAdd{}, EquipOnAddroleHp{};
        Grid MaxHP{{{200, 300, 500, 1000, 2000}, {200, 300, 500, 1000, 2000}, {300, 450, 600, 1000, 2000}, {400, 500, 600, 1200, 2200}}};
        Grid SkillCost{{{100, 90, 80, 70, 60}, {100, 90, 80, 70, 60}, {100, 90, 80, 70, 60}, {100, 90, 80, 70, 60}}};
        Grid ToolsTime{{{5, 10, 15, 20, 30}, {5, 10, 15, 20, 30}, {5, 10, 15, 20, 30}, {5, 10, 15, 20, 30}}};
    };
    Values& values();
    // Refresh… loads a table, set… saves one hero's part of the given one, Reset… clears it.
    void RefreshRoleAttack();
    void setRoleAttack(int roleID, const PerHero& curattackValue);  // this and the next two also accept the item id
    void ResetRoleAddAttack(int roleID);
    int getRoleAttack(int roleID, int level);
    int GetRoleCurrentAttack(int skillIndex);  // of the selected hero; −1: without a skill
    void RefreshRoleMaxHP();
    void setRoleMaxHP(int roleID, const Grid& curHPValue);
    int getRoleMaxHP(int roleID, int level);
    void setRoleMaxHp(int roleID, const PerHero& curMaxHPValue);
    int getRoleMaxHp(int roleID, int level);
    int getCurrentRoleMaxHp(int heroItem, int roleLevel);
    void RefreshEquipOnMaxHp();
    int GetEquipOnMaxHp(int roleID);
    void AddEquipOnMaxHp(int roleID, int addValue);
    void ResetEquipOnMaxHp(int roleID);
    void RefreshRoleSkillCost();
    void setRoleSkillCost(int roleID, const Grid& curCostValue);
    void ResetRoleSkillCost(int roleID);
    int getRoleSkillCost(int roleID, int level);
    void RefreshRoleToolsTime();
    void setRoleToolsTime(int roleID, const Grid& curToolsTime);
    void ResetRoleToolsTime(int roleID);
    int getRoleToolsTime(int roleID, int level);

    int getBaoxiangNum() const;
    void setBaoxiangNum(int addnum);  // adds to the number, despite its name

    // Each of these grants what was paid for, and raises a ProgressGrantEvent.
    void PlayerUpdateLevel(int addlevel);            // of the selected hero, as the next one
    void PlayerUpdateSkillLevel(int addSkilllevel);  // in `shownSkillSlot`
    void PlayerRefreshSkill();
    void PlayerEquipQuickAchieve(int hero, int item);
    bool CheckNeedDriftWords() const { return needDriftWords; }  // true while the screens show a grant
    int shownSkillSlot = 0;                                      // by the skill level-up panel

private:
    void showGrant(ProgressGrantEvent::Grant grant);
    Values valuesNow;
    bool valuesRead = false, needDriftWords = false;
};
