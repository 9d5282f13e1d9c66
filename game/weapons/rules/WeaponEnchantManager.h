#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include <string>
#include <vector>
template <class T> class Description;

// How a weapon is enchanted, from the table "WeaponEnchantConfigList".
struct WeaponEnchantConfig {
    int WeaponId = 0;
    std::string WeaponEnchantIds;  // the items of its stages, "1200,1201,1202"
    int costFragmentId = 0;        // what each touch costs
    std::string costFragmentNums;  // not used
    int PayId = 0;                 // price of the super enchantment
    static void describe(Description<WeaponEnchantConfig>& d);
};

// The catalogue of enchantments. WeaponEnchantInfo tells how far the player is with one weapon.
class WeaponEnchantManager : public Current<WeaponEnchantManager> {
public:
    static constexpr Instance instance{};
    WeaponEnchantManager();
    ~WeaponEnchantManager();
    Row<WeaponEnchantConfig> getConfig(::WeaponId weapon) const;  // null if it can't be enchanted
    const std::vector<WeaponEnchantConfig>& getConfigs() const;
    static void CreateEnchantConfigFile();  // writes a table with one empty row, for authors

private:
    struct Inner;
    Inner* const inner;
};
