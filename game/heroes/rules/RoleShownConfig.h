#pragma once
#include <string>
template <class T> class Description;

// A hero's row of the table "role_shown_config_": how he is shown, what belongs to him, and the bases of
// his attack. Whether he is owned, and his level, are in the item store.
struct RoleShownConfig {
    int roleId = 0;                                                           // his item: 100 …
    std::string logoName, logoNameAtDisable;                                  // badge in the hero list, once he is unlocked and before
    std::string largeLogoName, middleLogoName;                                // portraits: of prompts and the level map; of the run's display
    std::string prefabName;                                                   // "Role1": its last character is the number of his model
    std::string shortDesc;                                                    // his element, in one word
    std::string m_Flag;                                                       // sprite of his element; may be empty
    int startWeaponId = 0;                                                    // the first weapon of his chain
    int oneKeyPayConfigId = 0, wakeUpPayConfigId = 0, wingUpPayConfigId = 0;  // prices: to level 10 at once, of waking, of his wing
    int minLevel = 0;                                                         // when he is unlocked or comes with a pack
    int petId = 0;                                                            // the pet that goes with him
    std::string wakeupDesc, wakeupPower, wakeupScore;                         // texts of the wake page: skill, power, bonus
    int wakeupID = 0;                                                         // what his wings do in a run: a WingType, 1 to 5
    float attackInit = 0, attackLevelUp = 0;
    float wingAttackInit = 0, wingAttackLevelUp = 0;

    // 0 for a hero who isn't owned. A level below 1 means his present one.
    float GetAttack(int level = -1) const;
    float GetWingAttack(int level = -1) const;  // also 0 until he is woken
    static void describe(Description<RoleShownConfig>& d);
};
