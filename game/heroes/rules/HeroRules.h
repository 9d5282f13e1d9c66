#pragma once
#include "game/heroes/rules/RoleConfig.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/weapons/rules/SkillConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantManager.h"

// The catalogues of heroes and weapons, made after GameCore; each is reached by its own name.
struct HeroRules {
    RoleConfig heroes;
    RoleModelManager models;
    WeaponConfig weapons;
    SkillConfig skills;
    WeaponEnchantManager enchantments;
};
