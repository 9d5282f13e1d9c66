#pragma once
template <class T> class Description;

// A hero at one level, from the table "role_level_config_". Level 0 is before he is unlocked, 1 to 5 are
// the normal levels, 6 to 10 those of the woken hero.
struct RoleLevelProperty {
    static constexpr int BEFORE_WAKING = 5, HIGHEST = 10;

    int itemId = 0, level = 0;                              // whose row it is
    int attackLevel = 0, defenseLevel = 0;                  // bars of the hero screen, 0 to 5
    int lifeLevel = 0;                                      // the third bar, and his hit points in a run
    float attack = 0, defense = 0;                          // in a run
    float life = 0, mpValue = 0;                            // not used
    float coinAddRate = 0;                                  // percent more coins, in the older account panels
    float scoreAddRate = 0;                                 // not used
    int payConfigId = 0;                                    // price of reaching this level; that of level 1 unlocks the hero
    int skillLevel = 0, powerLevel = 0, additionLevel = 0;  // bars of the wake page, levels 6 to 10
    int skillRate = 0;                                      // strength of his wings; 0: he has none yet
    int TouchAttack = 0;                                    // damage of one tap on a boss
    static void describe(Description<RoleLevelProperty>& d);
};
