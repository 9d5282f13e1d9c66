#pragma once
#include <string>
#include <vector>
template <class T> class Description;

// The skill of a pet, from the table "petSkillList". Name, text and picture are those of its item.
struct PetSkill {
    int m_Id = 0;
    int itemId = 0;             // comes with the pet when it is first taken along
    int unlockPayConfigId = 0;  // not used
    std::string levelStrs;      // its rows of "petSkillLevelList", that of the pet's level 1 first
    std::vector<int> levelIds;  // the same as numbers
    static const char* mend(PetSkill& row);
    static void describe(Description<PetSkill>& d);
};

// A skill at one level of the pet, from the table "petSkillLevelList".
struct PetSkillLevelConfig {
    int id = 0;
    float duration = 0;  // seconds that it lasts
    float cdTime = 0;    // seconds until it can be used again
    float power = 0;     // not used
    static const char* mend(PetSkillLevelConfig& row);
    static void describe(Description<PetSkillLevelConfig>& d);
};
