/*
 * Saves the chosen hero's id under one key, and checks ownership both when saving and when
 * reading.
 */
#include "game/heroes/rules/ChosenHero.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemID.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleConfig.h"

static constexpr const char* KEY = "chosen_hero";

void ChosenHero::keep(HeroId hero) {
    if (RoleConfig::owns(hero))
        PlayerUtils::Save(KEY, hero.value);
}

HeroId ChosenHero::kept() {
    const HeroId saved(PlayerUtils::GetInt(KEY));
    return RoleConfig::owns(saved) ? saved : HeroId(ItemID::Role1);
}

HeroId ChosenHero::beside(HeroId hero) {
    if (hero != HeroId(GameDataManager::getCurrentRoleId()))
        return hero;
    // If the player runs as Role1, asking for Role1 gives Role2; if he runs as another hero,
    // asking for that one gives Role1.
    return HeroId(hero.value == ItemID::Role1 ? ItemID::Role2 : ItemID::Role1);
}
