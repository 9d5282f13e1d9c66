#pragma once
#include <string>
template <class T> class Description;

// A weapon at one level, from the table "weapon_level_property_".
struct WeaponLevelProperty {
    int weaponId = 0, level = 0;               // the key under which its clicks are saved
    int levelId = 0;                           // its own number, which the weapon's levelInfoIds name
    int attackLevel = 0, powerLevel = 0;       // not used
    float attackAdd = 0;                       // attack in a run
    float powerAdd = 0;                        // shown as "+5": what else it brings, in the packaged table percent of the score
    int upgradeTimes = 0;                      // clicks to the next level
    int payConfigId = 0;                       // price of one click
    float cdTimes = 0;                         // seconds until the skill can be used again
    float duration = 0, timeBetween = 0;       // of the skill in a run: seconds in all, seconds between its shots
    int playTimes = 0;                         // its shots
    float scoreAddRate = 0, coinAddRate = 0;   // bonus of a run: below 10 a share (0.2 is a fifth more), else an amount
    std::string PropertyText1, PropertyText2;  // shown before and after an upgrade

    int alreadyUpgradeTimes = 0;  // clicks so far, from the saved game
    static void describe(Description<WeaponLevelProperty>& d);
};
