#pragma once
#include "game/pets/rules/EggRewardPack.h"
#include "game/pets/rules/OpenEggConfig.h"
#include <map>

// The five egg tables, parsed. All lists keep the order of their table.
struct OpenEggData {
    using Packs = std::vector<EggRewardPack>;
    std::map<int, Packs> m_PetRewardPacks, m_WeaponRewardPacks;  // by pet, and by hero
    Packs m_roleEggRewardPacks, m_evolveEggRewardPacks;
    OpenEggInfo mPet, mWeapon, mRole, mEvolveInfo;
};
