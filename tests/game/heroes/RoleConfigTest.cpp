/*
 * Pins down the answers about heroes and the weapons they carry, from ownership and levels to the
 * mending of a bad table. Cases set items with own() or swap a table, then ask the static
 * functions of RoleConfig, which read the current state. Much of it concerns edges: gaps among the
 * weapons, levels beyond the table, ids of other things, and an index given in place of an id. One
 * case also guards the cost of these questions, which must not allocate once they are warm.
 */
#include "engine/base/Allocations.h"
#include "tests/game/heroes/HeroFixture.h"

static constexpr HeroId KNIGHT{100};

TEST_CASE_FIXTURE(HeroFixture, "which weapon a hero carries, and how far he is with them") {
    using enum WeaponStatus;
    struct Case {
        const char* what;
        int first, second, third;
        int weapon, index;
        WeaponStatus status;
    };  // levels; 5 is the highest
    // The index counts from 1, and 0 means none. The second weapon counts without the first, but
    // the third doesn't without the second: levels 5, 0 and 3 still give 1100 and index 1.
    const Case cases[] = {
        {"none", 0, 0, 0, 1100, 0, None},
        {"the first", 4, 0, 0, 1100, 1, Have_Next},
        {"the first, at its highest level", 5, 0, 0, 1100, 1, Max_Have_Next},
        {"a present: only the second", 0, 2, 0, 1101, 2, Have_Next},
        {"a present: only the last", 0, 0, 3, 1100, 0, None},
        {"a gap in the middle", 5, 0, 3, 1100, 1, Max_Have_Next},
        {"all, the last can grow", 5, 5, 4, 1110, 3, Have_No_Next},
        {"all of it", 5, 5, 5, 1110, 3, Max},
        {"the first was left behind", 2, 5, 5, 1110, 3, Have_Next},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // All three are set in every round, with 0 taking a weapon away, so nothing is left over
        // from the case before.
        own(1100, c.first);
        own(1101, c.second);
        own(1110, c.third);
        CHECK(RoleConfig::getRoleWeaponId(KNIGHT).value == c.weapon);
        CHECK(RoleConfig::getRoleWeaponIndex(KNIGHT) == c.index);
        // The status looks past the weapon he carries. With 5, 5, 5 it is Max, but with 2, 5, 5 he
        // carries the same 1110 and gets Have_Next, because the first can still grow.
        CHECK(int(RoleConfig::getRoleWeaponStatus(KNIGHT)) == int(c.status));
    }
    // These positions count from 0, unlike getRoleWeaponIndex(): 2 is the third weapon, and 3 is
    // beyond the last.
    CHECK(RoleConfig::getRoleWeaponIdByIndex(KNIGHT, 2) == WeaponId(1110));
    CHECK(!RoleConfig::getRoleWeaponIdByIndex(KNIGHT, 3));
}

TEST_CASE_FIXTURE(HeroFixture, "a hero's level is found by its number, his own may be beyond a newer table") {
    own(100, 7);
    CHECK(RoleConfig::getRoleLevelInfo(KNIGHT)->level == 7);
    CHECK(RoleConfig::getRoleLevelInfo(KNIGHT, 0)->level == 0);
    CHECK(!RoleConfig::getRoleLevelInfo(KNIGHT, 11));
    CHECK(!RoleConfig::getRoleLevelInfo(HeroId(3), 1));
    // A level asked for by number gets no row beyond the table, but his own saved level falls back
    // to the last row. So 12 reads as 10, and the hero stays usable.
    own(100, 12);
    CHECK(RoleConfig::getRoleLevelInfo(KNIGHT)->level == 10);

    const RoleShownConfig& knight = RoleConfig::getRoleShownConfig(KNIGHT);
    own(100, 5);
    CHECK(knight.GetWingAttack() == 0);
    own(100, 7);
    // Nothing at level 5, and at level 7 the initial value plus two steps, one for each level
    // above 5.
    CHECK(knight.GetWingAttack() == knight.wingAttackInit + 2 * knight.wingAttackLevelUp);
    // Without the hero there is no attack, even when the call passes a number.
    own(100, 0);
    CHECK(knight.GetAttack(5) == 0);
}

TEST_CASE_FIXTURE(HeroFixture, "whether the pack of heroes was bought is settled when it is first asked") {
    // The comparison serves as the level: 1 for the others, and 0, which means not owned, for hero
    // 102.
    for (int hero = 100; hero < 105; ++hero)
        own(hero, hero != 102);
    CHECK(!RoleConfig::hasBoughtRoleGift());
    own(102, 1);
    // All of the first five are here now, but the answer given above stands. Only
    // setRoleGiftHasBought() changes it.
    CHECK(!RoleConfig::hasBoughtRoleGift());
    CHECK(!RoleConfig::hasOwnedAllRole());  // the sixth is missing
    own(105, 1);
    CHECK(RoleConfig::hasOwnedAllRole());
    RoleConfig::setRoleGiftHasBought();
    CHECK(RoleConfig::hasBoughtRoleGift());
}

TEST_CASE_FIXTURE(HeroFixture, "what runs and screens ask all day takes no memory") {
    own(1100, 5);
    own(1101, 2);
    const auto ask = [] {
        const WeaponId weapon = RoleConfig::getRoleWeaponId(KNIGHT);
        return RoleConfig::getRoleLevelInfo(KNIGHT)->attack + RoleConfig::getRoleShownConfig(KNIGHT).GetAttack()
               + float(RoleConfig::getRoleWeaponIndex(KNIGHT)) + float(RoleConfig::getRoleWeaponStatus(KNIGHT))
               + WeaponConfig::getWeaponLevelInfo(weapon)->attackAdd + float(WeaponConfig::getWeaponVO(weapon)->Index())
               + float(WeaponConfig::FindWeaponOwner(weapon).value) + SkillConfig::getInstance().getSkillTiming(1).duration;
    };
    // The first round may allocate while things are loaded, so counting starts after it. The
    // comparison at the end makes sure the cheap answer is also the same one.
    const float first = ask();
    const long before = Allocations::count();
    const float again = ask();
    CHECK(Allocations::count() == before);
    CHECK(again == first);
}

TEST_CASE_FIXTURE(HeroFixture, "a bad table of heroes is mended, and the log says where") {
    struct Case {
        const char* what;
        std::vector<std::pair<int, int>> rows;
        int heroes, levels;
        const char* said;
    };  // hero, level
    // Missing levels are filled in: rows for 0, 1 and 4 come out as five levels. A missing hero
    // ends the list instead, so 100 and 102 leave only one. A table without rows gives way to the
    // packaged one, with 6 heroes and 11 levels.
    const Case cases[] = {
        {"a level is missing", {{100, 0}, {100, 1}, {100, 4}}, 1, 5, "role_level_config_, 100: level 2 is missing"},
        {"it starts too late", {{100, 2}}, 1, 3, "role_level_config_, 100: level 0 is missing"},
        {"a level comes twice", {{100, 0}, {100, 1}, {100, 1}}, 1, 2, "role_level_config_, 100: level 1 comes twice"},
        {"a hero is missing", {{100, 0}, {102, 0}}, 1, 1, "role_level_config_, 101: itemId is missing"},
        {"absurd numbers", {{100, 0}, {100, 2000000000}, {-7, 1}}, 1, 1, "level is \"2000000000\""},
        {"without the first hero", {{101, 0}}, 1, 2, "role_level_config_, 100: itemId is missing"},
        {"empty: the packaged one", {}, 6, 11, "there is no RoleLevelProperty in it"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        log.lines.clear();
        std::string rows;
        for (const auto& [hero, level] : c.rows)
            rows += textOf("<RoleLevelProperty><itemId>{}</itemId><level>{}</level><lifeLevel>3</lifeLevel><TouchAttack>1</TouchAttack>"
                           "</RoleLevelProperty>",
                           hero, level);
        // Asked before the swap, so that the new table meets rows that were already read and has
        // to replace them.
        RoleConfig::RoleCount();
        tableText("role_level_config_", "<ArrayOfRoleLevelProperty>" + rows + "</ArrayOfRoleLevelProperty>");
        CHECK(RoleConfig::RoleCount() == c.heroes);
        const std::vector<RoleLevelProperty>& levels = RoleConfig::getRoleLevelsInfo(KNIGHT);
        CHECK(int(levels.size()) == c.levels);
        // After mending, the place of a row is its level, whatever the table said.
        for (int i = 0; i < int(levels.size()); ++i)
            CHECK(levels[std::size_t(i)].level == i);
        // Exactly once, though several questions were asked since, so the log isn't filled with
        // repeats.
        CHECK(told(c.said) == 1);
    }
}

TEST_CASE_FIXTURE(HeroFixture, "nobody is a hero because a table says so") {
    // Both neighbours of the range 100 to 105 are here, with ids of coins, a pet and a weapon. The
    // player is given each of them, so a mere look at the item count would call him the owner of a
    // hero.
    for (const int item : {-1, 0, int(ItemID::Coin), int(ItemID::Pet1), 99, 106, 1100, 2'000'000'000}) {
        CAPTURE(item);
        give(item, 1);
        CHECK_FALSE(RoleConfig::isHero(HeroId(item)));
        CHECK_FALSE(RoleConfig::owns(HeroId(item)));
        // Ids far below the first hero give -1 at the lowest, not a large negative index.
        CHECK(indexOf(HeroId(item)).value >= -1);
    }
    CHECK(RoleConfig::isHero(HeroId(105)));
    CHECK_FALSE(indexOf(PetId(ItemID::Coin)));
}

TEST_CASE_FIXTURE(HeroFixture, "an index finds a hero's display record and wings, but not his levels") {
    CHECK(RoleConfig::getRoleShownConfig(HeroId(3)).roleId == 103);
    // An unknown id yields a record with roleId 0 instead of a failure, so callers can read it
    // without asking first.
    CHECK(RoleConfig::getRoleShownConfig(HeroId(250)).roleId == 0);
    CHECK(RoleConfig::getWakeupID(HeroId(3)) == RoleConfig::getWakeupID(HeroId(103)));
    CHECK(!RoleConfig::getRoleLevelInfo(HeroId(3), 1));
}
