/*
 * Checks the weapon tables and the rules built on them: raising levels by clicks or at once,
 * completing earlier weapons, the coin bonus, the owner of a weapon and the repair of bad rows.
 * Armoury is both the fixture and the WeaponInf that the rules report to, and it writes upgrade
 * events and saved ids into one text in the order they arrive. WeaponConfig is used through static
 * calls, so a test changes its answers by replacing a table or by creating another WeaponConfig.
 */
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/weapons/rules/WeaponInf.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
constexpr WeaponId FIRST{1100}, SECOND{1101}, THIRD{1110};

struct Armoury : HeroFixture, WeaponInf {
    std::string news;  // weapon@level …
    // The dispatcher isn't part of the fixture, so the destructor has to take the listener out
    // again, or a later event would reach an object that is gone.
    Armoury() { GameEventDispatcher::addListener(this, &Armoury::hear); }
    ~Armoury() { GameEventDispatcher::removeListener(this, &Armoury::hear); }
    // Writes the level as it is when the event arrives, which shows whether the event came before
    // or after the change.
    void hear(WeaponUpgradeEvent& event) { news += textOf("{}@{} ", event.weaponId, level(event.weaponId)); }
    void SaveUpgradeItemId(WeaponId weapon) override { news += textOf("kept {} ", weapon.value); }
    void weapons(std::string_view rows) { tableText("weapon_property_", textOf("<ArrayOfWeaponProperty>{}</ArrayOfWeaponProperty>", rows)); }
    void levels(std::string_view rows) {
        tableText("weapon_level_property_", textOf("<ArrayOfWeaponLevelProperty>{}</ArrayOfWeaponLevelProperty>", rows));
    }
};
// Obtaining a weapon completes those before it, as DataController has it.
struct Repair {
    Repair() { GameEventDispatcher::addListener(this, &Repair::hear); }
    ~Repair() { GameEventDispatcher::removeListener(this, &Repair::hear); }
    void hear(ItemCountChangeEvent& event) { WeaponConfig::checkWeapon(WeaponId(event.itemId)); }
};
}  // namespace

TEST_CASE_FIXTURE(Armoury, "clicks raise a weapon's level and outlive the program") {
    WeaponConfig::UpgradeWeapon(FIRST, true);
    const int needed = WeaponConfig::getWeaponLevelInfo(FIRST)->upgradeTimes;
    REQUIRE(needed > 1);
    // One click short of the next level. The last click is made below, after the count has been
    // read back from the save.
    WeaponConfig::UpgradeWeapon(FIRST, false, needed - 1);
    CHECK(level(FIRST.value) == 1);
    frame();
    {
        WeaponConfig later;  // reads the save anew
        CHECK(WeaponConfig::getWeaponLevelInfo(FIRST)->alreadyUpgradeTimes == needed - 1);
        WeaponConfig::UpgradeWeapon(FIRST, false);
        CHECK(level(FIRST.value) == 2);
        CHECK(WeaponConfig::getWeaponLevelInfo(FIRST)->alreadyUpgradeTimes == 0);
    }
    // Each of the three calls sent an event, also the second, which raised the count of clicks but
    // not the level.
    CHECK(news == "1100@1 1100@1 1100@2 ");
    CHECK(WeaponConfig::UpgradeWeapon(WeaponId(1199), false) == WeaponUpgradeResult::UNKOWN);
}

TEST_CASE_FIXTURE(Armoury, "a weapon brought to its top at once brings the next one") {
    own(1100, 2);
    WeaponConfig::QuickUpgradeWeapon(FIRST);
    CHECK(news == "1100@2 1101@1 kept 1100 ");  // the first news comes before the new level
    CHECK(level(1100) == 5);
    CHECK(owned(1101) == 1);
    // The last step, from level 4 to 5, is recorded as fully clicked, though no clicks were made.
    CHECK(WeaponConfig::getWeaponLevelInfo(FIRST, 4)->alreadyUpgradeTimes == WeaponConfig::getWeaponLevelInfo(FIRST, 4)->upgradeTimes);
}

TEST_CASE_FIXTURE(Armoury, "who gets a later weapon has all before it") {
    Repair repair;
    give(THIRD.value, 1);
    for (const WeaponId weapon : {FIRST, SECOND})
        CHECK_MESSAGE((owned(weapon.value) == 1 && level(weapon.value) == 5), weapon.value);
    // The completion stops before the weapon that was given: that one stays single and at level 1.
    CHECK(owned(THIRD.value) == 1);
    CHECK(level(THIRD.value) == 1);
}

TEST_CASE_FIXTURE(Armoury, "a rate below 10 is a share, else an amount") {
    struct Case {
        float rate;
        int whole;
        float share;
        int coins;
    };  // of 100 coins
    // 0.25 is a share and adds 25 to 100 coins. 10 is already an amount and adds 10, and 50.7
    // loses its fraction and adds 50. The value is stored as a whole number or as a float, and the
    // other of the two must be 0, or both would count.
    const Case cases[] = {{0, 0, 0, 100}, {.25f, 0, .25f, 125}, {10, 10, 0, 110}, {50.7f, 50, 0, 150}};
    own(1100, 1);
    for (const Case& c : cases) {
        CAPTURE(c.rate);
        // The weapon is at level 1, whose row in the level table has the id 11.
        levels(textOf("<WeaponLevelProperty><levelId>11</levelId><coinAddRate>{}</coinAddRate></WeaponLevelProperty>", c.rate));
        WeaponConfig::CalcBuffer(FIRST);
        CHECK(GameDataManager::getVali(G_DataType::Coin_Add_Rate) == c.whole);
        CHECK(GameDataManager::getValf(G_DataType::Coin_Add_Rate) == c.share);
        CHECK(BufferManager::CalcCoin(100) == c.coins);
    }
    WeaponConfig::CalcBuffer(WeaponId());
    CHECK(BufferManager::CalcCoin(100) == 100);
    // Without a weapon the coins get no bonus, yet the stored rate still holds the 50 of the last
    // case. So the stored rate doesn't tell whether a bonus is in force.
    CHECK(GameDataManager::getVali(G_DataType::Coin_Add_Rate) == 50);
}

TEST_CASE_FIXTURE(Armoury, "a weapon keeps its hero, whatever a newer table says") {
    CHECK(WeaponConfig::FindWeaponOwner(WeaponId(1105)) == HeroId(102));
    CHECK(WeaponConfig::getWeaponIndexForRole(WeaponId(1105)) == 1);
    weapons("<WeaponProperty><weaponId>1106</weaponId><levelInfoIds>11</levelInfoIds><nextLevelWeaponId>1105</nextLevelWeaponId></WeaponProperty>"
            "<WeaponProperty><weaponId>1105</weaponId><levelInfoIds>11</levelInfoIds></WeaponProperty>");
    // The new table makes 1105 the successor of 1106, which gives hero 103 a claim to it as well.
    // The search for its owner must still find 102.
    CHECK(WeaponConfig::isWeaponOwnerTo(WeaponId(1105), HeroId(103)));
    CHECK(WeaponConfig::FindWeaponOwner(WeaponId(1105)) == HeroId(102));
    CHECK(!WeaponConfig::FindWeaponOwner(WeaponId(1199)));
}

TEST_CASE_FIXTURE(Armoury, "bad weapons are mended or left out, and every chain ends") {
    static constexpr const char* ONE = "<maxLevel>1</maxLevel><levelInfoIds>11</levelInfoIds>";
    struct Case {
        const char* what;
        std::string fields;
        // The number of weapons that remain, and the maxLevel of 1100 after mending, where 0 means
        // that the weapon was left out.
        int count, highest;
        // A part of an expected log line, or null if nothing may be logged.
        const char* said;
    };  // of weapon 1100; 1101 is sound and leads to it
    // Since 1101 leads to 1100, a step from 1100 to 1101 would close a circle. An entry that is no
    // number is dropped, so "11,x,13" has two levels, while "11,999,13" keeps all three. The
    // duplicate case closes its row and opens a second one inside the fields. A weapon without
    // levels is left out, and then 1101 is the one that leads nowhere.
    const Case cases[] = {
        {"sound", "<maxLevel>3</maxLevel><levelInfoIds>11,12,13</levelInfoIds>", 2, 3, nullptr},
        {"leads back", textOf("{}<nextLevelWeaponId>1101</nextLevelWeaponId>", ONE), 2, 1, "leads back"},
        {"leads to itself", textOf("{}<nextLevelWeaponId>1100</nextLevelWeaponId>", ONE), 2, 1, "1100: nextLevelWeaponId 1100 leads back"},
        {"leads nowhere", textOf("{}<nextLevelWeaponId>9</nextLevelWeaponId>", ONE), 2, 1, "1100: nextLevelWeaponId 9 leads nowhere"},
        {"a second row that leads back",
         textOf("{}</WeaponProperty><WeaponProperty><weaponId>1100</weaponId>{}"
                "<nextLevelWeaponId>1101</nextLevelWeaponId>",
                ONE, ONE),
         2, 1, "two rows have the key 1100"},
        {"a level that is no number", "<maxLevel>2</maxLevel><levelInfoIds>11,x,13</levelInfoIds>", 2, 2,
         "weapon_id == 1100: levelInfoIds has \"x\""},
        {"a level that isn't there", "<maxLevel>3</maxLevel><levelInfoIds>11,999,13</levelInfoIds>", 2, 3,
         "weapon_id == 1100: levelInfoIds has \"999\""},
        {"more levels than there are", "<maxLevel>2000000000</maxLevel><levelInfoIds>11,12</levelInfoIds>", 2, 2, "1100: maxLevel can't be"},
        {"no levels", "<maxLevel>5</maxLevel><levelInfoIds></levelInfoIds>", 1, 0, "leads nowhere"},
    };
    own(1100, 5);
    own(1101, 5);
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // Without this, a line logged for an earlier case could satisfy a later one.
        log.lines.clear();
        weapons(textOf("<WeaponProperty><weaponId>1100</weaponId>{}</WeaponProperty><WeaponProperty><weaponId>1101</weaponId><maxLevel>1</maxLevel>"
                       "<levelInfoIds>21</levelInfoIds><nextLevelWeaponId>1100</nextLevelWeaponId></WeaponProperty>",
                       c.fields));
        CHECK(WeaponConfig::WeaponCount() == c.count);
        const Row<WeaponProperty> weapon = WeaponConfig::getWeaponVO(FIRST);
        CHECK((weapon ? weapon->maxLevel : 0) == c.highest);
        CHECK(bool(WeaponConfig::getWeaponLevelInfo(FIRST)) == bool(weapon));
        CHECK((c.said ? told(c.said) >= 1 : log.lines.empty()));
        // The results don't matter here. A circle left in the chain would keep these calls from
        // returning.
        for (const WeaponId start : {FIRST, SECOND}) {
            WeaponConfig::isCanUpgradeWeapon(start);  // each walks the chain to its end
            WeaponConfig::checkWeapon(start);
        }
        RoleConfig::getRoleWeaponStatus(HeroId(100));
    }
}
