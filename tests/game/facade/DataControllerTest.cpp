#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

static constexpr double DAY = 24 * 3600;

TEST_CASE_FIXTURE(MenuFixture, "lists of upgraded items keep their order; a pet stands in its list once") {
    struct Case {
        std::string what;
        DealReason reason;
        int item, level;
        std::string key, before, after;
    };
    const Case cases[] = {
        {"the first one", DealReason::QuickUpgrade, 31, 0, "QUICKUPGRADE_PET", "", "31"},
        {"a pet that is there moves back", DealReason::QuickUpgrade, 31, 0, "QUICKUPGRADE_PET", "31,32", "32,31"},
        {"heroes repeat", DealReason::QuickUpgrade, 100, 0, "QUICKUPGRADE_ROLE", "100,101", "100,101,100"},
        {"level 5 has a list of its own", DealReason::Upgrade, 101, 5, "UPGRADE_ROLE_5", "", "101"},
        {"other levels have none", DealReason::Upgrade, 101, 3, "UPGRADE_ROLE_5", "7", "7"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        PlayerUtils::Save(c.key, c.before);
        DataController::SaveUpgradeItemId(c.reason, c.item, c.level);
        CHECK(PlayerUtils::GetString(c.key) == c.after);
    }
}

TEST_CASE_FIXTURE(MenuFixture, "upgraded items are read newest first, enchanted weapons oldest first") {
    PlayerUtils::Save("list", "100,x,101,102");
    ItemManager::instance->UpgradeItemTo(101, 9);  // has reached the level already
    using Ids = std::vector<int>;
    CHECK(DataController::GetUpgradeItemId("list", 2, UIItemType::ROLE, DealReason::Upgrade, 5) == Ids{102, 100});
    CHECK(DataController::GetUpgradeItemId("list", 1, UIItemType::WEAPON, DealReason::QuickEnchant, 5) == Ids{100});
    CHECK(DataController::GetUpgradeItemId("list", 2, UIItemType::PET, DealReason::QuickEnchant, 5).empty());
}

TEST_CASE_FIXTURE(MenuFixture, "what was done today is forgotten on another day, also on the same day of the next month") {
    DataController::AddTimesForDay(1);
    DataController::AddTimesForDay(1);
    CHECK(DataController::getTimesForDay(1) == 2);
    clock.setForward(DAY);
    CHECK(DataController::getTimesForDay(1) == 0);
    const int today = Clock::now().day();
    DataController::AddTimesForDay(1);
    for (int day = 1; day == 1 || Clock::now().day() != today; ++day)
        clock.setForward(DAY);
    CHECK(DataController::getTimesForDay(1) == 0);

    ScrambledValues::Save("d_r_c_d_1", today);  // as older versions saved it
    CHECK(DataController::getTimesForDay(1) == 1);
}

// Only the title used to set it: without one, as in the older menus, the bus was armoured for nothing.
TEST_CASE_FIXTURE(MenuFixture, "the escorted bus lasts longer once the player owns its armour, whichever menus he comes from") {
    const auto health = [] { return GameDataManager::getValf(G_DataType::Car_Blood); };
    frames();
    CHECK(health() == 200);
    give(ItemID::Car, 1);
    CHECK(health() == 700);
    GameDataManager::Reset();
    data.InitUserData();
    CHECK(health() == 700);
}

TEST_CASE_FIXTURE(MenuFixture, "the VIP week gives once a day and ends after the sixth day") {
    CHECK(data.getVIPDaysRemain() == -1);
    CHECK_FALSE(data.tryGiveReward());
    data.saveBuyVip();
    CHECK(data.getVIPDaysRemain() == 6);
    CHECK(data.tryGiveReward());
    CHECK_FALSE(data.tryGiveReward());
    CHECK(owned(ItemID::Diamond) == 100);
    clock.setForward(6 * DAY);
    CHECK(data.getVIPDaysRemain() == 0);
    CHECK(data.tryGiveReward());
    clock.setForward(DAY);
    CHECK(data.getVIPDaysRemain() == -1);
    CHECK_FALSE(data.tryGiveReward());
    CHECK(data.getRewardTimes() == 2);
    for (int turn = 0; turn < 40; ++turn) {  // Who turns the clock back and forth gets no more than he has bought.
        clock.setForward(turn % 2 ? 2 * DAY : -3 * DAY);
        data.tryGiveReward();
    }
    CHECK(data.getRewardTimes() == 7);
    data.saveBuyVip();
    data.forgetVip();
    CHECK(data.getVIPDaysRemain() == -1);
}

TEST_CASE_FIXTURE(MenuFixture, "a day's paid gift also comes to who left the game open over night, but not into a run or battle") {
    frames();
    data.saveBuyVip();
    CHECK(data.tryGiveReward());
    for (const GameStatus status : {GameStatus::Menu, GameStatus::Running, GameStatus::Paused}) {
        GameDataManager::setStatus(status);
        const int before = owned(ItemID::Diamond);
        clock.setForward(DAY);
        frames();
        CHECK(owned(ItemID::Diamond) - before == (status == GameStatus::Menu ? 100 : 0));
        GameDataManager::setStatus(GameStatus::Menu);
        frames();
        CHECK(owned(ItemID::Diamond) - before == 100);
    }
}

TEST_CASE_FIXTURE(MenuFixture, "before a run the hero's values stand in the cells") {
    using Data = GameDataManager;
    data.InitUserData(HeroId(101));
    CHECK(Data::getVali(G_DataType::Role_Id) == 101);
    CHECK(Data::getVali(G_DataType::Weapon_Id) == -1);  // he has none
    CHECK(Data::getVali(G_DataType::Pet_ID) == -1);
    CHECK(Data::getVali(G_DataType::Health_Max) == RoleConfig::getRoleLevelInfo(HeroId(101))->lifeLevel);
    const WeaponId first = RoleConfig::getRoleWeaponIdByIndex(HeroId(101), 0);
    give(first.value, 1);
    data.InitUserData();  // the same hero again
    CHECK(Data::getVali(G_DataType::Weapon_Id) == first.value);
    CHECK(Data::getVali(G_DataType::Weapon_Index) == 1);
}

struct Hints {
    std::string told;
    Hints() { GameEventDispatcher::addListener(this, &Hints::OnHint); }
    ~Hints() { GameEventDispatcher::removeListener(this, &Hints::OnHint); }
    void OnHint(NoteUnlockRoleStateEvent& event) { told += event.isShow ? "yes " : "no "; }
};
TEST_CASE_FIXTURE(MenuFixture, "a hero is suggested when the player has his weapon but not him") {
    Hints hints;
    pass(2);
    CHECK(hints.told == "no ");
    data.CheckWeaponInfo();
    CHECK(hints.told == "no ");  // nothing is new
    const int weapon = RoleConfig::getRoleWeaponIdByIndex(HeroId(102), 0).value;
    give(weapon, 1);
    CHECK(data.noteWeaponId == weapon);
    give(102, 1);
    CHECK(data.noteWeaponId == -1);
    CHECK(hints.told == "no yes no ");
}

TEST_CASE_FIXTURE(MenuFixture, "on iOS no upgrade is listed") {
    settings.set("platform=ios");
    DataController::SaveUpgradeItemId(DealReason::QuickUpgrade, 31, 0);
    CHECK(!PlayerUtils::HasKey("QUICKUPGRADE_PET"));
}

TEST_CASE_FIXTURE(MenuFixture, "only a window of exactly two to one is a hairtail screen") {
    for (const int height : {2160, 2159}) {
        screen.resize(1080, height);
        data.CheckIsHairtailScreen();
        CHECK(data.Is_HairtailScreen == (height == 2160));
    }
}

TEST_CASE_FIXTURE(MenuFixture, "the first start gives a hero with a later weapon his first one, and no other start does") {
    const int first = RoleConfig::getRoleWeaponIdByIndex(HeroId(101), 0).value;
    give(RoleConfig::getRoleWeaponIdByIndex(HeroId(101), 1).value, 1);
    frames();
    CHECK(owned(first) == 1);
    CHECK(ItemManager::instance->level(first) == 5);
    ItemManager::instance->UpgradeItemTo(first, 2);
    DataController::FixData();
    CHECK(ItemManager::instance->level(first) == 2);
}

// A weapon bought on the map was once missing at the next level's start, and one raised in a run brought no bonus there.
TEST_CASE_FIXTURE(MenuFixture, "the cells follow the current hero's weapon, and no other hero's") {
    frames();
    data.InitUserData(HeroId(100));
    WeaponConfig::UpgradeWeapon(WeaponId(1102), true);
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == -1);
    WeaponConfig::UpgradeWeapon(WeaponId(1100), true);
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == 1100);
    ItemManager::instance->UpgradeItemTo(1100, 3);
    CHECK(GameDataManager::getValf(G_DataType::Score_Add_Rate) == doctest::Approx(0.06));
    WeaponConfig::QuickUpgradeWeapon(WeaponId(1100));
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == 1101);
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Index) == 2);
}
