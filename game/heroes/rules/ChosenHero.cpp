#include "game/heroes/rules/ChosenHero.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"

static constexpr const char* KEY = "chosen_hero";

static bool isOwnedHero(int id) { return ItemManager::instance->isA(id, "role") && ItemManager::instance->owns(id); }

void ChosenHero::keep(HeroId hero) {
    if (isOwnedHero(hero.value))
        PlayerUtils::Save(KEY, hero.value);
}

HeroId ChosenHero::kept() {
    const int saved = PlayerUtils::GetInt(KEY);
    return HeroId(isOwnedHero(saved) ? saved : ItemID::Role1);
}

HeroId ChosenHero::beside(HeroId hero) {
    if (hero != HeroId(GameDataManager::getCurrentRoleId()))
        return hero;
    return HeroId(hero.value == ItemID::Role1 ? ItemID::Role2 : ItemID::Role1);
}
