#pragma once
#include "engine/data/Table.h"
#include <string>
#include <vector>
template <class T> class Description;

// A weapon's skill, as screens show it.
struct SkillProperty {
    int skillId = 0;  // 0 …: the heroes' in their order, two each
    std::string spriteName, spriteNameAtDisble, skillName, longDesc;
    float cdTime = 0;        // not used: see WeaponLevelProperty::cdTimes
    std::string prefabName;  // of the model in the upgrade prompt
    static void describe(Description<SkillProperty>& d);
};

// How a skill goes in a run, from the weapon that carries it, at the level that has.
struct SkillTiming {
    float duration = 0, timeBetween = 0;  // seconds
    int playTimes = 0;                    // shots; 0: no weapon carries it
};

// The catalogue of skills: the table "Skill_Config".
class SkillConfig : public Current<SkillConfig> {
public:
    SkillConfig();
    ~SkillConfig();
    static SkillConfig& getInstance() { return current(); }
    void Initialize();                  // at the start: reads the table
    void Save();                        // writes the loaded table back, scrambled, where it wins over the packaged one
    static void createDefaultConfig();  // writes ten sample skills there, for authors
    Row<SkillProperty> getSkill(int skill);
    SkillTiming getSkillTiming(int skill) const;

private:
    struct Inner;
    Inner* const inner;
};
