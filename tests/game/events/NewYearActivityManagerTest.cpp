#include "game/events/rules/NewYearActivityManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
std::string levelRow(int index, const char* rewards = "2_100") {
    return textOf("<QuenthVO><index>{}</index><BossHP>{}</BossHP><ExpNeed>50</ExpNeed><PhysicalNeed>9</PhysicalNeed><strAngryHP>40_80</"
                  "strAngryHP><ExpRewards>{}</ExpRewards></QuenthVO>",
                  index, 100 * index, rewards);
}
std::string stepRow(int level, int lastHp, const char* enemies = "0_5_1_1_150_40") {
    return textOf("<BossStepConfig><nIndex>{}</nIndex><bossLastHp>{}</bossLastHp><interval>2</interval><strEnemyAttribute>{}</strEnemyAttribute></"
                  "BossStepConfig>",
                  level, lastHp, enemies);
}

// Three levels of the boss, and a hero with all that helps, except what a test takes away.
struct Feast : HeroFixture, ModelLevel_Game_UI_Connector {
    ModelLevel_Interface map;
    NewYearActivityManager boss;
    bool enchant = false, pet = false, weapon = false;
    int GetCurRoleID() override { return 103; }  // his own pet is 34
    int GetCurRoleWeaponID() override { return 1102; }
    bool IsWeaponEnchantable() override { return enchant; }
    bool isPetOneKeyUpgradable() override { return pet; }
    bool isWeaponOneKeyUpgradable() override { return weapon; }
    int GetCurBossTouchAttack(int type) override { return 7 + type; }
    Feast() {
        ModelLevel_Interface::RegisterGame_UI_Connector(*this);
        levels(levelRow(1) + levelRow(2) + levelRow(3));
    }
    void levels(const std::string& rows) { tableText("QuenthConfig", "<ArrayOfQuenthVO>" + rows + "</ArrayOfQuenthVO>"); }
    void steps(const std::string& rows) { tableText("QuenthSmartBossCfg", "<ArrayOfBossStepConfig>" + rows + "</ArrayOfBossStepConfig>"); }
};
}  // namespace

TEST_CASE_FIXTURE(Feast, "the boss's levels come one after the other, the last one again and again") {
    CHECK(boss.CurQuenthBlood() == 100);
    boss.setCurQuenthBlood(30);
    CHECK(boss.CurQuenthBlood() == 30);
    boss.setCurQuenthLevel(2);
    CHECK(boss.CurQuenthBloodMax() == 300);
    CHECK(boss.GetCurPhysicalNeed() == 9);
    CHECK(boss.GetQuenthExpMax(1) == 50);
    CHECK(boss.GetQuenthExpMax(3) == 0);
    boss.setCurQuenthLevel(3);
    CHECK(boss.CurQuenthLevel() == 2);
    CHECK(*boss.GetCurVecAngryHP() == std::vector<int>{80, 40});  // from the highest down, whatever the table's order
    CHECK(boss.GetBossLevelAttack(BossAttackType::ATK_TOUCH) == 9);

    levels(levelRow(1) + levelRow(3));  // a newer table without level 2
    CHECK(boss.CurQuenthLevel() == 0);
    CHECK(boss.CurQuenthBloodMax() == 100);
}

TEST_CASE_FIXTURE(Feast, "one group of rewards is drawn") {
    struct Case {
        const char* groups;
        int least[3];
    };  // of a thousand draws
    for (const Case& c :
         {Case{"2_1", {1000, 0, 0}}, {"2_1;2_2", {430, 450, 0}}, {"2_1;2_2;2_3", {290, 280, 280}}, {"nothing;2_1", {1000, 0, 0}}, {"", {0, 0, 0}}}) {
        CAPTURE(c.groups);
        levels(levelRow(1, c.groups));
        int drawn[4] = {};
        for (int i = 0; i < 1000; ++i) {
            for (const QuenthRwdVO& reward : boss.GetCurQuenthRwdVO())
                ++drawn[reward.Num];
            boss.settle(true, 0);
        }
        for (int group = 0; group < 3; ++group)
            CHECK(drawn[group + 1] >= c.least[group]);
    }
    levels(levelRow(1, "2_500,987654_1"));
    PlayerUtils::Save("Cur_Quenth_Prize", -2'000'000'000);  // a damaged save
    const std::vector<QuenthRwdVO> rewards = boss.GetCurQuenthRwdVO();
    REQUIRE(rewards.size() == 2);
    CHECK(rewards.at(0).Desc == "金币 x500");
    CHECK(rewards.at(0).SpName == "coin");
    CHECK(rewards.at(1).Desc == "");
}

TEST_CASE_FIXTURE(Feast, "the steps of a level, and what damage leaves of them") {
    steps(stepRow(1, 0) + stepRow(2, 9) + stepRow(1, 60, "0_5_1_1_150_40,4_8_2_1_100_25"));
    const std::vector<BossStepConfig>* const old = boss.GetBossStepCfgVO();
    REQUIRE(old->size() == 2);
    CHECK(old->at(0).bossLastHp == 60);
    CHECK(old->at(0).enemyAttribute.at(1).type == ECtrlEnemyType::Type_Enemy_Stone);
    CHECK(old->at(0).enemyAttribute.at(1).runSpeed == 25);
    CHECK(!boss.GetBossStepCfgVO(3));

    log.lines.clear();
    steps(stepRow(1, 5, "0_5_1_1_150_40,9_9_9_9_9_9,1_2,x") + stepRow(1, 4, "") + stepRow(2, 1));
    CHECK(old->at(0).bossLastHp == 60);  // a fight that goes on may still look at them
    CHECK(boss.GetBossStepCfgVO(1)->size() == 1);
    CHECK(boss.GetBossStepCfgVO(1)->at(0).enemyAttribute.size() == 1);
    CHECK(told("QuenthSmartBossCfg, 1: strEnemyAttribute has \"9_9_9_9_9_9\"") == 1);
    CHECK(told("is left out: strEnemyAttribute") == 1);
}

TEST_CASE_FIXTURE(Feast, "what would help the player most") {
    using enum EQuenthHelpType;
    struct Case {
        const char* what;
        int hero, ownPet, otherPet, weapon;
        bool enchant, petUp, weaponUp;
        EQuenthHelpType help;
    };
    const Case cases[] = {
        {"he isn't woken", 5, 0, 0, 0, true, true, true, RoleWakeUp},
        {"no pet", 6, 0, 0, 0, true, true, true, BuyPet},
        {"his own pet, but no weapon", 6, 1, 0, 0, true, true, true, BuyWeapon},
        {"any hero likes pet 32", 6, 0, 1, 0, true, true, true, BuyWeapon},
        {"an enchantment", 6, 1, 0, 1, true, true, true, EnchantWeapon},
        {"the pet can grow", 6, 1, 0, 1, false, true, true, UpgradePet},
        {"the weapon can", 6, 1, 0, 1, false, false, true, UpgradeWeapon},
        {"he himself can", 9, 1, 0, 1, false, false, false, UpgradeRole},
        {"nothing more", 10, 1, 0, 1, false, false, false, None},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        own(103, c.hero);
        own(34, c.ownPet);
        own(32, c.otherPet);
        own(1102, c.weapon);
        enchant = c.enchant, pet = c.petUp, weapon = c.weaponUp;
        CHECK(boss.GetQuenthHelpType() == c.help);
    }
}
