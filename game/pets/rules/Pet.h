#pragma once
#include "game/core/Ids.h"
#include <string>
#include <vector>
template <class T> class Description;

// One stage of a pet's growth. It waits at `level` until it is evolved, and goes on one level higher in
// its new form.
struct EvolveInfo {
    int level = 0;                   // 0: it is born in this stage
    int evolveLevel = 0;             // the stage, counted from 1
    std::string spriteName;          // its portrait
    int payConfigItemId = 0;         // price of evolving into it
    int quickEvolvePayConfigId = 0;  // price of all steps up to there at once
};

// A pet, from the table "petList". It is an item, too: owned when there is one, at the item's level.
// Each level takes a number of steps, which are kept for each level.
struct Pet {
    int m_PetId = 1;              // its item: 31 …
    int m_Sex = 1, m_BuffId = 0;  // not used
    int m_Version = 1;            // of its downloaded model
    int m_SkillId = 0;
    bool m_IsExclusive = false;                                                            // it belongs to one hero
    int mExclusiveHeroId = 100;                                                            // whom it goes with
    std::string m_ModelPrefabName = "pet1";                                                // file of its downloaded model
    std::string m_Flag;                                                                    // sprite of its element
    int unlockPayConfigId = 1;                                                             // price of the pet
    std::string downloadDesc;                                                              // not used
    std::string levelStr = "1,2,3,4,5,6,7,8,9,10";                                         // its rows of "petLevelConfig", that of level 1 first
    std::string evolveLevelStr = "0_0_0_pet1icon,5_31_33_pet1iconup,10_31_33_pet1iconup";  // its stages: level_price_quickPrice_portrait
    float attackInit = 0, attackLevelUp = 0;

    std::vector<int> levelIds;            // the same as numbers
    std::vector<int> evolveLevels;        // the level of each stage
    std::vector<EvolveInfo> evolveDatas;  // in rising order

    void Init();  // parses the two lists
    PetId id() const { return PetId(m_PetId); }
    const std::string& m_Name() const;
    int m_Level() const;  // the item's: 1 also for one that isn't owned
    void setLevel(int level) const;
    int MaxLevel() const { return int(levelIds.size()); }
    bool canOneKeyUpgrade() const { return m_Level() < 10; }
    int EvolveLevel() const;                // the stage it is in, from 1; 0 below level 1
    float GetAttack(int level = -1) const;  // 0 for one that isn't owned; below 1: at the level it has
    int getSecondLevel(int level) const;    // steps done at that level
    void SaveSencondLevel(int level, int steps) const;
    void AddSecondLevel(int level, int steps) const;
    const EvolveInfo* stageAt(int level) const;     // the one it is in at that level; null at level 0
    const EvolveInfo* stageAhead(int level) const;  // the next one; null after the last

    static const char* mend(Pet& row);
    static void describe(Description<Pet>& d);
};
