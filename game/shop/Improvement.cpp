#include "game/shop/Improvement.h"
#include "engine/base/Text.h"
#include "engine/base/Vec.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/weapons/rules/WeaponConfig.h"

// One field of the rows before and after the step.
template <class Record, class Value>
static GainList::Gain gain(const char* picture, const char* what, const char* pattern, Row<Record> now, Row<Record> next, Value Record::* field) {
    const auto text = [&](Row<Record> row) { return row ? textOf(pattern, float((*row).*field)) : std::string(); };
    return {picture, what, text(now), text(next)};
}

static void fillForHero(Improvement& it) {
    using Level = RoleLevelProperty;
    const HeroId hero(it.itemId);
    const Row<Level> now = RoleConfig::getRoleLevelInfo(hero), next = RoleConfig::getRoleLevelInfo(hero, it.level + 1);
    it.highest = Level::HIGHEST;
    if (next) {
        it.step = it.level == Level::BEFORE_WAKING ? Improvement::Evolve : Improvement::Raise;
        it.price = PayManager::getConfig(next->payConfigId);
    }
    it.gains = {gain("icon_heroes", "攻击", "{:g}", now, next, &Level::attack), gain("heart", "生命", "{:g}", now, next, &Level::lifeLevel)};
}

static void fillForWeapon(Improvement& it) {
    using Level = WeaponLevelProperty;
    const WeaponId id(it.itemId);
    const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(id);
    if (!weapon)
        return;
    const Row<WeaponProperty> better = WeaponConfig::getWeaponVO(WeaponId(weapon->nextLevelWeaponId));
    const Row<Level> now = it.owned ? WeaponConfig::getWeaponLevelInfo(id) : nullptr;
    Row<Level> next;
    it.highest = weapon->maxLevel;
    if (!it.owned) {
        next = WeaponConfig::getWeaponLevelInfo(id, 1);
        if (!WeaponConfig::preWeaponId(id)) {  // later ones come by evolving
            it.step = Improvement::Unlock;
            it.price = PayManager::getConfig(weapon->callPayConfigId);
        }
    } else if (weapon->isMaxLevel() && better && !better->Have()) {
        it.step = Improvement::Evolve;
        it.price = PayManager::getConfig(better->callPayConfigId);
        next = WeaponConfig::getWeaponLevelInfo(WeaponId(better->weaponId), 1);
    } else if (now && !weapon->isMaxLevel()) {
        it.step = Improvement::Raise;
        it.price = PayManager::getConfig(now->payConfigId);
        it.clicks = now->alreadyUpgradeTimes;
        it.clicksNeeded = now->upgradeTimes;
        next = WeaponConfig::getWeaponLevelInfo(id, it.level + 1);
    }
    it.gains = {gain("icon_heroes", "武器攻击", "+{:g}", now, next, &Level::attackAdd),
                gain("icon_trophy", "分数加成", "+{:g}%", now, next, &Level::powerAdd)};
    if (it.step != Improvement::Evolve || better->skillId == weapon->skillId)  // another skill's cooldown can't be compared
        it.gains.push_back(gain("icon_clock", "技能冷却", "{:g}秒", now, next, &Level::cdTimes));
}

static void fillForPet(Improvement& it) {
    using Level = PetSkillLevelConfig;
    const PetId id(it.itemId);
    const Row<Pet> pet = PetManager::getPet(id);
    if (!pet)
        return;
    const bool owned = it.owned, evolves = PetUpgradeController::getPetCurrStep(id) == PetUpgradeStep::HAS_EVOLVE_NEXT;
    it.highest = pet->MaxLevel();
    if (it.level < it.highest)
        it.price = PetUpgradeController::priceOf(owned ? PetDeal::Upgrade : PetDeal::Unlock, id);
    if (it.price)
        it.step = !owned ? Improvement::Unlock : evolves ? Improvement::Evolve : Improvement::Raise;
    if (const Row<PetLevelConfig> config = PetManager::getLevelConfig(id, it.level); config && it.step == Improvement::Raise) {
        it.clicks = pet->getSecondLevel(it.level);
        it.clicksNeeded = config->upgradeTimes;
    }
    const Row<Level> now = owned ? PetManager::getSkillLevelConfig(id, it.level, true) : nullptr;
    const Row<Level> next = it.price ? PetManager::getSkillLevelConfig(id, it.level + int(owned), true) : nullptr;
    it.gains = {gain("icon_paw", "技能持续", "{:g}秒", now, next, &Level::duration),
                gain("icon_clock", "技能冷却", "{:g}秒", now, next, &Level::cdTime)};
}

Improvement Improvement::of(int itemId) {
    ItemManager& items = ItemManager::current();
    Improvement it;
    it.itemId = itemId;
    it.owned = items.owns(itemId) || items.isA(itemId, "role");  // only heroes who run are spoken of
    it.level = items.level(itemId);
    if (items.isA(itemId, "role"))
        fillForHero(it);
    else if (items.isA(itemId, "weapon"))
        fillForWeapon(it);
    else if (items.isA(itemId, "pet"))
        fillForPet(it);
    return it;
}

int Improvement::levelsLeft(int itemId) {
    const Improvement it = of(itemId);
    return max(it.highest - it.level, 0);
}
