#pragma once
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetEnums.h"

// What an egg is opened for.
struct OpenEggParam {
    OpenEggFrom from = OpenEggFrom::Normal;
    int requireItemId = 0;  // the pet, or for a weapon the hero
    int fragmentId = 0;     // of the pet; for a weapon the hero's weapon index (RoleConfig::getRoleWeaponIndex)
    int fragmentCout = 0;   // what the pet costs or still lacks; −1: it is owned
    EnterPetFrom mFromPage = EnterPetFrom::Normal;
};

enum class EggKind { Role, Pet, Evolve, Weapon };
constexpr EggKind kindOf(OpenEggFrom from) {
    switch (from) {
    case OpenEggFrom::Exchange_Pet: return EggKind::Pet;
    case OpenEggFrom::Weapon_Page: return EggKind::Weapon;
    case OpenEggFrom::Role_Fragment:
    case OpenEggFrom::Role_Upgrade_Fragment: return EggKind::Role;
    default: return EggKind::Evolve;
    }
}

// The two eggs of one kind.
struct OpenEggInfo {
    int configNormalId = 0, configSuperId = 0;  // prices of the normal and the advanced egg
    std::vector<ItemStack> EggItems;            // of the normal one; never empty
    std::vector<int> EggRate;                   // chance of each, in percent
};

// The one record of the table "openEggConfig". A price is "normal,advanced", ids of the price table; items are
// "item_count_weight", with weights that add up to 100. A negative item is the fragment asked for.
struct OpenEggConfig {
    std::string roleEggPrice = "4010,4011", roleEggItems = "2_1000_100";
    std::string petEggPrice = "4020,4021", petEggItems = "2_1000_100";
    std::string evolveEggPrice = "4030,4031", evolveEggItems = "2_1000_100";
    std::string weaponEggPrice = "4040,4041", weaponEggItems = "2_1000_100";

    static void describe(Description<OpenEggConfig>& d);
};
