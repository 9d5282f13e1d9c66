#include "game/weapons/rules/WeaponConfig.h"
#include "engine/scene/Description.h"
#include "game/core/Counting.h"
#include "game/core/FileUtil.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/weapons/rules/Catalogue.h"
#include "game/weapons/rules/WeaponInf.h"

static constexpr const char *WEAPONS = "weapon_property_", *LEVELS = "weapon_level_property_";

static constexpr Limit<WeaponProperty> WEAPON_LIMITS[] = {
    {"attackInit", &WeaponProperty::attackInit, 0, 1e6f},
    {"attackLevelUp", &WeaponProperty::attackLevelUp, 0, 1e6f},
};
static constexpr Limit<WeaponLevelProperty> LEVEL_LIMITS[] = {
    {"attackAdd", &WeaponLevelProperty::attackAdd, 0, 1e6f},       {"powerAdd", &WeaponLevelProperty::powerAdd, 0, 1000},
    {"upgradeTimes", &WeaponLevelProperty::upgradeTimes, 1, 100},  {"cdTimes", &WeaponLevelProperty::cdTimes, 0, 3600},
    {"duration", &WeaponLevelProperty::duration, 0, 60},           {"timeBetween", &WeaponLevelProperty::timeBetween, 0, 60},
    {"playTimes", &WeaponLevelProperty::playTimes, 0, 100},  // each is a thing in the run
    {"scoreAddRate", &WeaponLevelProperty::scoreAddRate, 0, 1e6f}, {"coinAddRate", &WeaponLevelProperty::coinAddRate, 0, 1e6f},
};

static const char* broken(const WeaponProperty& row) { return ItemManager::instance->isA(row.weaponId, "weapon") ? nullptr : "weaponId"; }
static const char* broken(const WeaponLevelProperty& row) { return row.levelId < 1 ? "levelId" : nullptr; }

// Without any table there is one weapon, so that a run can start.
static const std::vector<WeaponProperty> ONE_WEAPON = {{.weaponId = ItemID::WeaponStart, .maxLevel = 1, .levelInfoIds = "1"}};
static const std::vector<WeaponLevelProperty> ONE_LEVEL = {{.weaponId = 1, .level = 1, .levelId = 1, .attackAdd = 1}};

static std::string clicksKey(const WeaponLevelProperty& level) { return textOf("w_l_ut_{}_{}", level.weaponId, level.level); }

struct WeaponConfig::Inner final : TableListener {
    struct Place {
        HeroId hero;
        int index;
    };  // in a hero's chain
    Table<WeaponProperty> weaponTable{WEAPONS, ONE_WEAPON, &WeaponProperty::weaponId, &broken};
    Table<WeaponLevelProperty> levelTable{LEVELS, ONE_LEVEL, &WeaponLevelProperty::levelId, &broken};
    Catalogue<WeaponProperty> weapons;
    Catalogue<WeaponLevelProperty> levels;
    std::unordered_map<int, int> bySkill, before;  // the first weapon with a skill, the first that evolves into another
    std::unordered_map<int, Place> places;         // of weapons that were asked for: they stay whatever newer tables say
    bool built = false;

    Inner() {
        weaponTable.listeners.push_back(this);
        levelTable.listeners.push_back(this);
        weaponTable.needsRows = levelTable.needsRows = true;
    }
    void reloaded(AnyTable&) override { build(); }

    void build() {
        built = true;
        if (&weaponTable.rows() == &ONE_WEAPON || &levelTable.rows() == &ONE_LEVEL)
            logError("weapon config error");
        std::vector<WeaponLevelProperty> freshLevels = levelTable.rows();
        for (WeaponLevelProperty& level : freshLevels) {
            keepWithin(LEVEL_LIMITS, level, LEVELS, level.levelId);
            level.alreadyUpgradeTimes = ScrambledValues::GetInt(clicksKey(level));
        }
        levels.take(std::move(freshLevels), &WeaponLevelProperty::levelId);

        std::vector<WeaponProperty> fresh;
        for (WeaponProperty weapon : weaponTable.rows())
            if (mendLevels(weapon))
                fresh.push_back(std::move(weapon));
        weapons.take(std::move(fresh), &WeaponProperty::weaponId);
        linkChains();
    }

    // Reads the ids of its levels, and lowers maxLevel to their number. An id that the level table lacks keeps its place, so
    // that the levels after it have their own records.
    bool mendLevels(WeaponProperty& weapon) {
        keepWithin(WEAPON_LIMITS, weapon, WEAPONS, weapon.weaponId);
        weapon.levelInfosIds.clear();
        for (const std::string_view part : Parts(weapon.levelInfoIds, ',')) {
            const int level = intOf(part);
            if (level > 0)
                weapon.levelInfosIds.push_back(level);
            if (!levels.find(level))
                logWarning("parse weapon property config error for weapon_id == {}: levelInfoIds has \"{}\"", weapon.weaponId, part);
        }
        const Limit<WeaponProperty> most[] = {{"maxLevel", &WeaponProperty::maxLevel, 1, int(weapon.levelInfosIds.size())}};
        keepWithin(most, weapon, WEAPONS, weapon.weaponId);
        return !weapon.levelInfosIds.empty();
    }

    // Ends a chain before a missing weapon or a loop, so that following it always terminates.
    void linkChains() {
        bySkill.clear();
        before.clear();
        std::unordered_map<int, int> walks;  // by weapon: the walk that came past it
        for (const WeaponProperty& row : weapons.rows()) {
            WeaponProperty* weapon = weapons.find(row.weaponId);
            bySkill.try_emplace(weapon->skillId, weapon->weaponId);
            const int walk = weapon->weaponId;
            while (weapon && walks.try_emplace(weapon->weaponId, walk).second) {
                const int next = weapon->nextLevelWeaponId;
                WeaponProperty* const following = next > 0 ? weapons.find(next) : nullptr;
                const auto seen = walks.find(next);
                if (next > 0 && (!following || (seen != walks.end() && seen->second == walk))) {
                    logWarning("{}, {}: nextLevelWeaponId {} {}", WEAPONS, weapon->weaponId, next, following ? "leads back" : "leads nowhere");
                    weapon->nextLevelWeaponId = 0;
                    break;
                }
                weapon = following;
            }
        }
        for (const WeaponProperty& weapon : weapons.rows())
            if (weapon.nextLevelWeaponId > 0)
                before.try_emplace(weapon.nextLevelWeaponId, weapon.weaponId);
    }

    static Inner& ready() {
        Inner& inner = *current().inner;
        if (!inner.built)
            inner.build();
        return inner;
    }
    WeaponLevelProperty* levelOf(const WeaponProperty& weapon, int level) {
        const int place = min(weapon.maxLevel, level < 0 ? weapon.GetLevel() : level) - 1;
        return place < 0 || place >= int(weapon.levelInfosIds.size()) ? nullptr : levels.find(weapon.levelInfosIds[std::size_t(place)]);
    }
    Place placeOf(WeaponId weapon) {
        if (const auto known = places.find(weapon.value); known != places.end())
            return known->second;
        for (int i = 0; i < RoleConfig::RoleCount(); ++i) {
            int index = 0;
            const WeaponProperty* link = weapons.find(RoleConfig::getRoleShownConfig(idOf(HeroIndex(i))).startWeaponId);
            for (; link && link->weaponId != weapon.value; link = weapons.find(link->nextLevelWeaponId))
                ++index;
            if (link)
                return places[weapon.value] = {idOf(HeroIndex(i)), index};
        }
        return {{}, -1};
    }
    static void setClicks(WeaponLevelProperty& level, int clicks) {
        level.alreadyUpgradeTimes = clicks;
        ScrambledValues::Save(clicksKey(level), clicks);
    }
};

WeaponConfig::WeaponConfig() : inner(new Inner) {}
WeaponConfig::~WeaponConfig() { delete inner; }
void WeaponConfig::Initialize() { Inner::ready(); }

namespace {
struct WeaponData {
    std::vector<WeaponProperty> weapons;
    std::vector<WeaponLevelProperty> levelInfos;
    static void describe(Description<WeaponData>& d) { FIELDS(d, weapons, levelInfos); }
};
}  // namespace
// Two for each of five heroes. Their levels begin with 0, as the heroes' do.
void WeaponConfig::createDefaultConfig() {
    constexpr int HIGHEST = 5;
    WeaponData sample;
    for (int weapon = 0; weapon < 10; ++weapon) {
        const int id = ItemID::WeaponStart + weapon, first = weapon * (HIGHEST + 1) + 1;
        const std::string number = textOf("{}_{}", weapon / 2 + 1, weapon % 2 + 1);
        sample.weapons.push_back({.weaponId = id,
                                  .weaponName = "武器" + number,
                                  .spriteName = "weap" + number,
                                  .prefabName = "weapons/weapon" + number,
                                  .maxLevel = HIGHEST,
                                  .levelInfoIds = textOf("{},{},{},{},{}", first + 1, first + 2, first + 3, first + 4, first + 5),
                                  .nextLevelWeaponId = weapon % 2 == 0 ? id + 1 : 0,
                                  .skillId = weapon});
        for (int level = 0; level <= HIGHEST; ++level)
            sample.levelInfos.push_back({.weaponId = id, .level = level, .levelId = first + level, .attackAdd = 1, .upgradeTimes = 1});
    }
    FileUtil::writeConfigToFile("WEAPON_CONFIG", sample, false);
}

Row<WeaponProperty> WeaponConfig::getWeaponVO(WeaponId weapon) { return Inner::ready().weapons.find(weapon.value); }
Row<WeaponProperty> WeaponConfig::getWeaponVOBySkillID(int skill) {
    Inner& inner = Inner::ready();
    const auto found = inner.bySkill.find(skill);
    return found == inner.bySkill.end() ? nullptr : inner.weapons.find(found->second);
}
Row<WeaponLevelProperty> WeaponConfig::getWeaponLevelInfo(WeaponId weapon, int level) {
    Inner& inner = Inner::ready();
    const WeaponProperty* const row = inner.weapons.find(weapon.value);
    return row ? inner.levelOf(*row, level) : nullptr;
}
int WeaponConfig::WeaponCount() { return int(Inner::ready().weapons.rows().size()); }
bool WeaponConfig::IsRoleHasWeapon(WeaponId weapon) { return ItemManager::instance->owns(weapon.value); }
bool WeaponConfig::isWeaponMaxLevel(WeaponId weapon) {
    const Row<WeaponProperty> row = getWeaponVO(weapon);
    return row && row->isMaxLevel();
}

// --- Chains ---

bool WeaponConfig::HasNextWeapon(WeaponId weapon) {
    const Row<WeaponProperty> row = getWeaponVO(weapon);
    return row && row->nextLevelWeaponId > 0;
}
WeaponId WeaponConfig::preWeaponId(WeaponId weapon) {
    Inner& inner = Inner::ready();
    const auto found = inner.before.find(weapon.value);
    return found == inner.before.end() ? WeaponId() : WeaponId(found->second);
}
bool WeaponConfig::isPreWeaponLock(WeaponId weapon) {
    const WeaponId before = preWeaponId(weapon);
    return !before || IsRoleHasWeapon(before);
}
bool WeaponConfig::isCanUpgradeWeapon(WeaponId weapon) {
    Row<WeaponProperty> row = getWeaponVO(weapon);
    while (row && row->isMaxLevel())
        row = getWeaponVO(WeaponId(row->nextLevelWeaponId));
    return bool(row);
}
HeroId WeaponConfig::FindWeaponOwner(WeaponId weapon) { return Inner::ready().placeOf(weapon).hero; }
int WeaponConfig::getWeaponIndexForRole(WeaponId weapon) { return Inner::ready().placeOf(weapon).index; }
bool WeaponConfig::isWeaponOwnerTo(WeaponId weapon, HeroId hero) {
    Row<WeaponProperty> row = getWeaponVO(WeaponId(RoleConfig::getRoleShownConfig(hero).startWeaponId));
    while (row && row->weaponId != weapon.value)
        row = getWeaponVO(WeaponId(row->nextLevelWeaponId));
    return bool(row);
}

// --- Changes ---

WeaponUpgradeResult WeaponConfig::UpgradeWeapon(WeaponId weapon, bool unlock, int levelUp) {
    const Row<WeaponProperty> row = getWeaponVO(weapon);
    if (!row)
        return WeaponUpgradeResult::UNKOWN;
    if (unlock)
        row->Unlock();
    else if (WeaponLevelProperty* const level = Inner::ready().levelOf(*row, -1)) {
        Inner::setClicks(*level, sumWithin(level->alreadyUpgradeTimes, levelUp));
        if (level->alreadyUpgradeTimes >= level->upgradeTimes)
            row->AddLevel(1);
    } else
        return WeaponUpgradeResult::UNKOWN;
    GameEventDispatcher::dispatcherEvent(WeaponUpgradeEvent(weapon.value));
    return WeaponUpgradeResult::SUCCESS;
}
WeaponUpgradeResult WeaponConfig::QuickUpgradeWeapon(WeaponId weapon) {
    const Row<WeaponProperty> found = getWeaponVO(weapon);
    if (!found)
        return WeaponUpgradeResult::UNKOWN;
    const WeaponId following(found->nextLevelWeaponId);
    for (const int id : found->levelInfosIds)
        if (WeaponLevelProperty* const level = Inner::ready().levels.find(id))
            Inner::setClicks(*level, level->upgradeTimes);
    GameEventDispatcher::dispatcherEvent(WeaponUpgradeEvent(weapon.value));
    found->SetLevel(found->maxLevel);
    if (following.value > 0 && !IsRoleHasWeapon(following))
        UpgradeWeapon(following, true);
    if (WeaponInf::present())
        WeaponInf::current().SaveUpgradeItemId(weapon);
    logInfo("QuickUpgrade  {}", weapon.value);
    return WeaponUpgradeResult::SUCCESS;
}
void WeaponConfig::checkWeapon(WeaponId weapon) {
    WeaponId first = weapon;
    for (WeaponId before = preWeaponId(weapon); before; before = preWeaponId(before)) {
        first = before;
        if (!isWeaponMaxLevel(before))
            QuickUpgradeWeapon(before);
    }
    const Row<WeaponProperty> row = getWeaponVO(first);
    if (row && row->Have() && row->GetLevel() < 1)
        row->Unlock();
}

// A rate below 10 is a factor, kept in the cell's float; from 10 on it is an amount, kept in its integer.
static void setBonus(BufferType type, G_DataType cell, float rate) {
    const bool amount = rate >= 10;
    GameDataManager::setVal(cell, amount ? int(rate) : 0);
    GameDataManager::setVal(cell, amount ? 0.f : rate);
    BufferManager::SetBuffer(type, BufferManager::WEAPON, amount ? 0 : rate, amount ? rate : 0);
}
void WeaponConfig::CalcBuffer(WeaponId weapon) {
    if (!weapon) {
        BufferManager::SetBuffer(BufferType::COIN, BufferManager::WEAPON, 0, 0);
        BufferManager::SetBuffer(BufferType::SCORE, BufferManager::WEAPON, 0, 0);
        return;
    }
    const Row<WeaponLevelProperty> level = getWeaponLevelInfo(weapon);
    setBonus(BufferType::COIN, G_DataType::Coin_Add_Rate, level ? level->coinAddRate : 0);
    setBonus(BufferType::SCORE, G_DataType::Score_Add_Rate, level ? level->scoreAddRate : 0);
}
