#pragma once
#include "game/core/Ids.h"
#include <vector>
struct WeaponEnchantConfig;

enum class EnchantStep { Normal, NeedEvo, Max };  // it can go on; only after the weapon has evolved; all is done

// How far the player is with the enchantment of one weapon, as it was when this was made. A stage is an
// item: done when it is owned, and its value is the item's level less 1.
struct WeaponEnchantInfo {
    explicit WeaponEnchantInfo(const WeaponEnchantConfig& config);
    void CheckEnchantStep();                                              // looks at the items again
    bool isMaxLevel() const;                                              // the last stage is done
    static std::vector<int> stagesOf(const WeaponEnchantConfig& config);  // their items, the first stage first
    static bool hasOpenStage(const WeaponEnchantConfig& config);          // the step would be Normal, asked without building the lists
    static int firstStageValue(const WeaponEnchantConfig& config);  // EnchantLevelValues.front() without building the lists; −1 if there is none

    WeaponId weaponId;
    std::vector<int> EnchantIdList, EnchantLevelValues;  // by stage: its item, its value
    int curUnLockIndex = 0;                              // the stage that the player works on
    int costFragmentId = 0, SuperEnchantPayId = 0;
    std::vector<int> costFragmentNumList;  // as the table has them; WeaponEnchanting has the costs in use
    EnchantStep curEnchantStep = EnchantStep::Normal;
};
