#pragma once
#include "game/core/Ids.h"
#include "game/heroes/rules/UIRoleontrollerConfigData.h"
class Archive;

// The model files of a hero, as names for Models.
std::string bodyModelOf(HeroId hero);
std::string wingModelOf(HeroId hero);
std::string weaponModelOf(HeroId hero, int tier);  // tiers count from 1

// The archive in which a hero is downloaded; scripts/pack_hero.py makes one. It holds
//
//     models/heroes/hero105.glb …     body, wings, three weapons, and any model that his effects need
//     world/pickups/skill6_1.xml …    templates: pickups of his skills and weapons, skill effects, his trail
//     RolePrefabConfig_6.xml  RoleModelControlData_6.xml  SkillControlData.xml
//
// Nothing is stored before all of it has been checked.
class HeroBundle {
public:
    HeroBundle(HeroId hero, const Archive& archive);

    const std::string& error() const { return problem; }  // empty while all is well
    bool unpack();                                        // false if it is unfit or can't be stored

    std::string skillControlData;  // empty if the archive has none
    std::string trail;             // the name of its template, or empty

private:
    void check();
    bool storeModels();
    void storeTables() const;
    void loadTemplates();

    const HeroId hero;
    const Archive& archive;
    UIRoleontrollerConfigData record;
    std::string problem;
};
