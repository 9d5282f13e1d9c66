/*
 * Joins a table of hero records and a table of level rows into one list, in which a hero's place
 * is his id less FIRST. The level rows decide how many heroes there are, and the records are then
 * fitted to them. A reload of either table builds the list again; the first query builds it if no
 * reload has. Queries look a hero up in that list and ask ItemManager what the player owns, and
 * those about weapons walk a chain through WeaponConfig from the hero's first weapon.
 */
#include "game/heroes/rules/RoleConfig.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/core/ItemManager.h"
#include "game/core/Limits.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/rules/RoleModelManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include <algorithm>

static constexpr const char *SHOWN = "role_shown_config_", *LEVELS = "role_level_config_", *KEY_GIFT = "hasBoughtRoleGift";
// A hero's place in the list is his id less FIRST. MOST_LEVELS bounds how many rows addLevel() may
// have to fill in before a row with a high level.
static constexpr int FIRST = ItemID::Role1, MOST_LEVELS = 100;

// minLevel isn't here, as its upper bound depends on how many levels the hero has; shownOf()
// checks it apart.
static constexpr Limit<RoleShownConfig> SHOWN_LIMITS[] = {
    {"wakeupID", &RoleShownConfig::wakeupID, 0, 5},
    {"attackInit", &RoleShownConfig::attackInit, 0, 1e6f},
    {"attackLevelUp", &RoleShownConfig::attackLevelUp, 0, 1e6f},
    {"wingAttackInit", &RoleShownConfig::wingAttackInit, 0, 1e6f},
    {"wingAttackLevelUp", &RoleShownConfig::wingAttackLevelUp, 0, 1e6f},
};
static constexpr Limit<RoleLevelProperty> LEVEL_LIMITS[] = {
    {"attackLevel", &RoleLevelProperty::attackLevel, 0, 5},    {"defenseLevel", &RoleLevelProperty::defenseLevel, 0, 5},
    {"lifeLevel", &RoleLevelProperty::lifeLevel, 1, 20},  // the run's display makes a heart of each
    {"attack", &RoleLevelProperty::attack, 0, 1e6f},           {"defense", &RoleLevelProperty::defense, 0, 1e6f},
    {"coinAddRate", &RoleLevelProperty::coinAddRate, 0, 1000}, {"skillLevel", &RoleLevelProperty::skillLevel, 0, 5},
    {"powerLevel", &RoleLevelProperty::powerLevel, 0, 5},      {"additionLevel", &RoleLevelProperty::additionLevel, 0, 5},
    {"skillRate", &RoleLevelProperty::skillRate, 0, 100'000},  {"TouchAttack", &RoleLevelProperty::TouchAttack, 1, 1'000'000},
};

// The comparison with FIRST keeps the id less FIRST from going below 0, since addLevel() turns it
// into an unsigned place.
static bool isRole(int item) { return item >= FIRST && ItemManager::instance->isA(item, "role"); }
static const char* broken(const RoleShownConfig& row) { return isRole(row.roleId) ? nullptr : "roleId"; }
static const char* broken(const RoleLevelProperty& row) {
    return !isRole(row.itemId) ? "itemId" : row.level < 0 || row.level >= MOST_LEVELS ? "level" : nullptr;
}

// Without any table there is one hero, so that a run can start.
static const std::vector<RoleShownConfig> ONE_HERO = {
    {.roleId = FIRST, .prefabName = "Role1", .startWeaponId = ItemID::WeaponStart, .minLevel = 1, .attackInit = 10}};
// Two levels give shownOf() a valid range for minLevel: from 1 to the highest level, which is 1
// here.
static const std::vector<RoleLevelProperty> TWO_LEVELS = {{.itemId = FIRST, .lifeLevel = 3, .attack = 10, .TouchAttack = 10},
                                                          {.itemId = FIRST, .level = 1, .lifeLevel = 3, .attack = 10, .TouchAttack = 10}};

struct RoleConfig::Inner final : TableListener {
    struct Hero {
        RoleShownConfig shown;
        std::vector<RoleLevelProperty> levels;
    };
    Table<RoleShownConfig> shown{SHOWN, ONE_HERO, &RoleShownConfig::roleId, &broken};
    Table<RoleLevelProperty> levels{LEVELS, TWO_LEVELS, nullptr, &broken};
    std::vector<Hero> heroes, before;  // those from before can be read until the next reload
    const RoleShownConfig unknown;
    const std::vector<RoleLevelProperty> noLevels;

    Inner() {
        shown.listeners.push_back(this);
        levels.listeners.push_back(this);
        shown.needsRows = levels.needsRows = true;
    }
    void reloaded(AnyTable&) override { build(); }
    void build() {
        std::vector<Hero> fresh = heroesOf(levels.rows());
        // Nothing is left when there are no usable rows or when the first hero himself has none,
        // as the list is cut at its first gap. The built-in levels then keep one hero in it.
        if (fresh.empty())
            fresh = heroesOf(TWO_LEVELS);
        if (&levels.rows() == &TWO_LEVELS || &shown.rows() == &ONE_HERO)
            logError("load role level config error");
        // Levels count from 0, so the highest is one less than their number.
        for (std::size_t i = 0; i < fresh.size(); ++i)
            fresh[i].shown = shownOf(FIRST + int(i), int(fresh[i].levels.size()) - 1);
        // Moving a vector leaves its elements where they are, so rows handed out before this
        // reload stay readable, while those of the reload before it are freed here.
        before = std::move(heroes);
        heroes = std::move(fresh);
    }
    // Groups the rows by hero and cuts the list at the first hero without levels, because a place
    // must stand for an id. Rows for 100, 101 and 103 make four entries; the third is empty, so
    // 102 is reported and just 100 and 101 remain.
    static std::vector<Hero> heroesOf(const std::vector<RoleLevelProperty>& rows) {
        std::vector<Hero> heroes;
        for (const RoleLevelProperty& row : rows)
            addLevel(heroes, row);
        const auto missing = std::find_if(heroes.begin(), heroes.end(), [](const Hero& hero) { return hero.levels.empty(); });
        if (missing != heroes.end())
            logWarning("{}, {}: itemId is missing; the heroes after this one are left out", LEVELS, FIRST + int(missing - heroes.begin()));
        heroes.erase(missing, heroes.end());
        return heroes;
    }
    // A level's row is found by its place, so each has to stand where its number says.
    static void addLevel(std::vector<Hero>& heroes, RoleLevelProperty row) {
        if (const std::size_t hero = std::size_t(row.itemId - FIRST); hero >= heroes.size())
            heroes.resize(hero + 1);
        std::vector<RoleLevelProperty>& rows = heroes[std::size_t(row.itemId - FIRST)].levels;
        // The rows so far have no gap, so their number is the next level expected. A lower level
        // finds its place taken, be it by a filler, so the rows of a hero have to come in rising
        // order.
        if (row.level < int(rows.size()))
            return logWarning("{}, {}: level {} comes twice; the first one counts", LEVELS, row.itemId, row.level);
        // Done before a gap is filled, so that copies of this row are within the limits, too.
        keepWithin(LEVEL_LIMITS, row, LEVELS, row.itemId);
        if (row.level > int(rows.size()))
            logWarning("{}, {}: level {} is missing; it is as the one beside it", LEVELS, row.itemId, int(rows.size()));
        // If level 3 follows level 0, levels 1 and 2 become copies of level 0. If a hero's first
        // row is level 1, level 0 becomes a copy of that row.
        while (row.level > int(rows.size())) {
            RoleLevelProperty between = rows.empty() ? row : rows.back();
            between.level = int(rows.size());
            rows.push_back(between);
        }
        rows.push_back(row);
    }
    RoleShownConfig shownOf(int id, int highest) {
        const Row<RoleShownConfig> row = shown.row(id);
        if (!row)
            logWarning("{}, {}: roleId is missing; the hero has no pictures", SHOWN, id);
        RoleShownConfig hero = row ? *row : RoleShownConfig{.roleId = id, .minLevel = 1};
        keepWithin(SHOWN_LIMITS, hero, SHOWN, id);
        const Limit<RoleShownConfig> levels[] = {{"minLevel", &RoleShownConfig::minLevel, 1, highest}};
        keepWithin(levels, hero, SHOWN, id);
        // The test for an empty name has to come first, as back() needs a character. A name that
        // doesn't end in a digit gives way to one made from the hero's model number.
        if (hero.prefabName.empty() || hero.prefabName.back() < '0' || hero.prefabName.back() > '9')
            hero.prefabName = textOf("Role{}", modelOf(HeroId(id)).value);
        return hero;
    }
    // The list is empty just until the first build, because the built-in levels leave at least one
    // hero in it.
    static Inner& ready() {
        Inner& inner = *current().inner;
        if (inner.heroes.empty())
            inner.build();
        return inner;
    }
    // Null for an id outside the list. The pointer leads into the current list, so use it at once
    // and don't keep it.
    static const Hero* find(HeroId hero) {
        const std::vector<Hero>& heroes = ready().heroes;
        return hero.value >= FIRST && hero.value - FIRST < int(heroes.size()) ? &heroes[std::size_t(hero.value - FIRST)] : nullptr;
    }
};

RoleConfig::RoleConfig() : inner(new Inner) {}
RoleConfig::~RoleConfig() { delete inner; }
// The heroes come first, because RoleModelManager::Initialize() runs through RoleCount() of them.
void RoleConfig::Initialize() {
    Inner::ready();
    if (RoleModelManager::instance)
        RoleModelManager::instance->Initialize();
}

namespace {
struct RoleConfigInfo {
    std::vector<RoleLevelProperty> properties;
    std::vector<RoleShownConfig> roleShownConfigs;
    static void describe(Description<RoleConfigInfo>& d) { FIELDS(d, properties, roleShownConfigs); }
};
}  // namespace
void RoleConfig::initRoleLevelConfig() {
    RoleConfigInfo sample;
    for (int hero = 0; hero < 5; ++hero) {
        sample.roleShownConfigs.push_back({.roleId = FIRST + hero,
                                           .prefabName = textOf("Role{}", hero + 1),
                                           .startWeaponId = ItemID::WeaponStart + 2 * hero,
                                           .minLevel = 1,
                                           .attackInit = 10});
        for (int level = 0; level <= RoleLevelProperty::BEFORE_WAKING; ++level)
            sample.properties.push_back({.itemId = FIRST + hero, .level = level, .lifeLevel = 3, .attack = 10, .TouchAttack = 10});
    }
    FileUtil::writeConfigToFile("role_level_config", sample, false);
}

// 3 becomes 103. An empty id is passed on as it is, so it isn't taken for the first index.
HeroId RoleConfig::idOrIndex(HeroId hero) { return hero && hero.value < FIRST ? idOf(HeroIndex(hero.value)) : hero; }
const RoleShownConfig& RoleConfig::getRoleShownConfig(HeroId hero) {
    const Inner::Hero* const found = Inner::find(idOrIndex(hero));
    return found ? found->shown : current().inner->unknown;
}
const std::vector<RoleLevelProperty>& RoleConfig::getRoleLevelsInfo(HeroId hero) {
    const Inner::Hero* const found = Inner::find(hero);
    return found ? found->levels : current().inner->noLevels;
}
Row<RoleLevelProperty> RoleConfig::getRoleLevelInfo(HeroId hero, int level) {
    const std::vector<RoleLevelProperty>& levels = getRoleLevelsInfo(hero);
    const int highest = int(levels.size()) - 1;
    if (level == -1)  // a newer table may have fewer levels than the hero has
        level = std::min(ItemManager::instance->level(hero.value), highest);
    // An unknown hero has no levels, so highest is −1: the default level then ends up below 0, a
    // given one lies above highest, and both give null.
    return level < 0 || level > highest ? nullptr : &levels[std::size_t(level)];
}
int RoleConfig::RoleCount() { return int(Inner::ready().heroes.size()); }
int RoleConfig::getWakeupID(HeroId hero) {
    const Inner::Hero* const found = Inner::find(idOrIndex(hero));
    return found ? found->shown.wakeupID : -1;
}

// --- Ownership ---

bool RoleConfig::isHero(HeroId hero) { return Inner::find(hero); }
bool RoleConfig::owns(HeroId hero) { return isHero(hero) && ItemManager::instance->owns(hero.value); }
bool RoleConfig::hasOwnedAllRole() {
    for (int i = 0; i < RoleCount(); ++i)
        if (!ItemManager::instance->owns(FIRST + i))
            return false;
    return true;
}
bool RoleConfig::hasBoughtRoleGift() {
    const std::string saved = PlayerUtils::GetString(KEY_GIFT);
    if (!saved.empty())
        return saved == "yes";
    bool all = true;  // the pack holds the first five heroes, however many there are now
    for (int hero = ItemID::Role1; hero <= ItemID::Role5; ++hero)
        all = all && ItemManager::instance->owns(hero);
    // A no is stored as well, so getting the five heroes one by one later doesn't change the
    // answer.
    PlayerUtils::Save(KEY_GIFT, all ? "yes" : "not");
    return all;
}
void RoleConfig::setRoleGiftHasBought() { PlayerUtils::Save(KEY_GIFT, "yes"); }

// --- The chain of weapons ---
// WeaponConfig sees to it that every chain ends.

static Row<WeaponProperty> firstOf(HeroId hero) { return WeaponConfig::getWeaponVO(WeaponId(RoleConfig::getRoleShownConfig(hero).startWeaponId)); }
static Row<WeaponProperty> after(const WeaponProperty& weapon) { return WeaponConfig::getWeaponVO(WeaponId(weapon.nextLevelWeaponId)); }
static int ownedInARow(Row<WeaponProperty> weapon) {
    int count = 0;
    for (; weapon && weapon->Have(); weapon = after(*weapon))
        ++count;
    return count;
}

bool RoleConfig::IsRoleHasWeapon(HeroId hero) { return ItemManager::instance->owns(getRoleShownConfig(hero).startWeaponId); }
WeaponId RoleConfig::getRoleWeaponId(HeroId hero) {
    const Row<WeaponProperty> first = firstOf(hero);
    if (!first)
        return WeaponId(getRoleShownConfig(hero).startWeaponId);
    Row<WeaponProperty> weapon = first;
    // The first weapon is taken without asking whether it is owned, so a player who has just the
    // second one gets the second.
    for (Row<WeaponProperty> next = after(*weapon); next && next->Have(); next = after(*weapon))
        weapon = next;
    return WeaponId(weapon->weaponId);
}
WeaponStatus RoleConfig::getRoleWeaponStatus(HeroId hero) {
    Row<WeaponProperty> weapon = firstOf(hero);
    // The second may be owned without the first, so the search can begin one step later.
    if (weapon && !weapon->Have())
        weapon = after(*weapon);
    if (!weapon || !weapon->Have()) {
        if (weapon)
            logDetail("{}也没有", weapon->weaponName);
        return WeaponStatus::None;
    }
    // Moves past weapons at their highest level while the next one is owned. If the first is at
    // its highest level, the second is owned but can still rise, and a third exists, the answer is
    // Have_Next, for the second.
    for (Row<WeaponProperty> next = after(*weapon);; next = after(*weapon)) {
        if (!weapon->isMaxLevel())
            return next ? WeaponStatus::Have_Next : WeaponStatus::Have_No_Next;
        if (!next || !next->Have())
            return next ? WeaponStatus::Max_Have_Next : WeaponStatus::Max;
        weapon = next;
    }
}
WeaponId RoleConfig::getRoleWeaponIdByIndex(HeroId hero, int index) {
    Row<WeaponProperty> weapon = index < 0 ? nullptr : firstOf(hero);
    for (; weapon && index > 0; --index)
        weapon = after(*weapon);
    return weapon ? WeaponId(weapon->weaponId) : WeaponId();
}
int RoleConfig::getRoleWeaponIndex(HeroId hero) {
    const Row<WeaponProperty> first = firstOf(hero);
    if (!first || first->Have())
        return ownedInARow(first);
    const int later = ownedInARow(after(*first));  // a present may be the second one
    // With the first missing and the second and third owned, later is 2 and the place is 3.
    return later > 0 ? 1 + later : 0;
}
