#include "engine/data/Json.h"
#include "game/core/PlayerUtils.h"
#include "game/facade/progress/ProjectUtil.h"
#include "game/facade/progress/UIMissionSystem.h"
#include "game/older/helpers/UITools.h"
#include "game/older/progress/Equipment.h"
#include "game/older/progress/ItemDropMgr.h"
#include "game/older/progress/OlderSkills.h"
#include "game/older/run_end/BoxOpenRateMsg.h"
#include "game/sdk/ServerData.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

using enum UISkillType;

TEST_CASE_FIXTURE(OlderFixture, "a skill slot is saved by its position, and a damaged one reads as empty") {
    CHECK(ui.getHeroSkillLevel(1, 0) == -1);
    CHECK(ui.getHeroNextSkillLevel(1, 0) == 0);
    ui.SetHeroSkillType(1, Specific_1, 0);
    CHECK(ScrambledPreferences::GetInt("heroskillType1_0") == 11);
    CHECK(ui.getHeroSkillType(1, 0) == Specific_1);
    ui.SetHeroSkillLevel(1, 5, 0);
    ui.addHeroSkillLevel(1, 1, 0);
    CHECK(ScrambledPreferences::GetInt("heroskillLevel1_0") == 2);
    CHECK(ui.getCurrentMissionTypeValue(1, missionType::Mission_OwnSkillLevel_To2) == 1);
    ScrambledPreferences::Save("heroskillType1_0", 13);
    CHECK(ui.getHeroSkillType(1, 0) == Skill_null);
}
TEST_CASE_FIXTURE(OlderFixture, "bonuses come back from the saved game, and a reset leaves the later tool times") {
    ui.setRoleAttack(2, {1, 2, 3, 4});
    CHECK(ui.values().EquipAttackAdd == StoredProgress::PerHero{0, 0, 3, 0});  // read at the first question
    ui.setRoleAttack(3, {1, 2, 3, 4});
    ui.RefreshRoleAttack();
    CHECK(ui.values().EquipAttackAdd == StoredProgress::PerHero{0, 0, 3, 4});
    CHECK(ui.getRoleAttack(102, 1) == 203);
    CHECK(ui.getRoleAttack(102, 5) == 0);
    // Each read of what was never saved once set the table's value to 0, and the run panel showed no life.
    CHECK(ui.getRoleMaxHP(0, 1) == ui.getRoleMaxHp(0, 1));
    CHECK(ui.getRoleMaxHp(0, 1) > 0);
    ui.setRoleToolsTime(0, ui.values().ToolsTime);
    ui.ResetRoleToolsTime(0);
    CHECK(ui.getRoleToolsTime(0, 1) == 0);
    CHECK(ScrambledPreferences::GetInt("heroToolsTime_0_2") == 15);
    ui.setBaoxiangNum(3);
    ui.setBaoxiangNum(3);
    CHECK(ui.getBaoxiangNum() == 6);
}
TEST_CASE_FIXTURE(OlderFixture, "unlocking a hero keeps the level that he has in the present menus") {
    ItemManager::instance->UpgradeItemTo(ItemID::Role1 + 1, 4);
    CHECK(ui.getCurrentMissionNum(1, 0, "金币", 0) == 0);
    ui.OnUnlockHero(1);
    CHECK(ui.isCurHeroUnlock(1));
    CHECK(ui.getCurrentMissionNum(1, 0, "人物等级", 0) == 4);
}
TEST_CASE_FIXTURE(OlderFixture, "every hero has all his rows, and every condition is of a kind that something counts") {
    for (int hero = 0; hero < UIconfig::RoleMax; ++hero) {
        for (int level = 0; level < UIconfig::RoleMaxLevel; ++level) {
            CHECK(Older::tables().role(hero, level).RoleMaxHp == ui.getRoleMaxHp(hero, level));
            CHECK(Older::tables().role(hero, level).RoleAttack == ui.getRoleAttack(hero, level));
        }
        for (const UISkillType type : StoredProgress::skilltype)
            CHECK(bool(OlderSkills::iconOf(type, hero).row(Older::TOP_SKILL_LEVEL)) == (type != Skill_null));
        for (int index = 0; index < Older::EQUIPMENTS; ++index)
            for (const int number : {0, 1})
                CHECK(
                    ui.getCurrentMissionTypeValue(hero, UIMissionSystem::getCurrentMissionType(Equipment{hero, index}.condition(number).mission_Type))
                    >= 0);
    }
}
TEST_CASE_FIXTURE(OlderFixture, "a damaged line leaves the rows behind it in their places, and an unended one is not read") {
    UIReadData& tables = Older::tables();
    const std::string good = R"({"missionId":"1","missionType":"\u4f60","missionNumber":"7","expendable":"1","missionDesc":""})";
    tables.ReadMissionData("{\"missionId\":\r\n" + good + "\r\n" + good);
    REQUIRE(tables.mission_cons.size() == 2);
    CHECK(tables.mission(0).mission_value == 0);
    CHECK(tables.mission(1).mission_Type == "你");
    tables.ReadEquipData(R"({"HeroId":"1","EquipID":"1","Mission_ID":"1","Achieved_Award":"1_50"})"
                         "\r\n"
                         R"({"HeroId":"1","EquipID":"2","Mission_ID":"1,99","Achieved_Award":"1_50,4_10"})"
                         "\r\n");
    CHECK(!tables.getCurrentEquipData(0, 0));
    CHECK(tables.getCurrentEquipData(0, 1)->Rewards.at(1).value == 10);
    CHECK(Equipment::advance(0) == -1);
}
TEST_CASE_FIXTURE(OlderFixture, "runes are spent once, and only when the other condition is met too") {
    const Equipment shield{0, 1};
    const int price = shield.condition(1).mission_value;
    ui.AddPlayerCurrency(UICurrencyType::Cyan_Blue_Rune, 3 * price);
    CHECK(Equipment::advance(0) == -1);
    CHECK(have(UICurrencyType::Cyan_Blue_Rune) == 3 * price);
    game.kills = shield.condition(0).mission_value;
    CHECK(Equipment::advance(0) == 1);
    CHECK(Equipment::advance(0) == -1);
    CHECK(shield.claim());
    CHECK(!shield.claim());
    CHECK(have(UICurrencyType::Cyan_Blue_Rune) == 2 * price);
    CHECK(ui.GetEquipOnMaxHp(0) == shield.rewards()[0].value);
}
TEST_CASE_FIXTURE(OlderFixture, "the reward box draws by its chests, and the server can change the odds") {
    OlderMenus::get();
    BoxOpenRateMsg& rates = *BoxOpenRateMsg::instance;
    CHECK(rates.levelFor(12) == 2);
    CHECK(rates.draw(0, 0, 99).type == 1);
    CHECK(rates.draw(0, 0, 99).count == 2);
    CHECK(rates.draw(0, 0, 100).count == 0);
    CHECK(rates.draw(0, 1, 50).count == 100);
    Json table;
    REQUIRE(Json::read(R"({"level":[1,2],"rate2":{"0":[0,0,0,0,0,0,0,0,0,0,0,0,0,0,100,0,7]}})", table));
    rates.InitDropListTable(table);
    CHECK(rates.levelFor(2) == 1);
    CHECK(rates.draw(1, 0, 1).type == 5);
}
TEST_CASE("a roll falls on the first weight that reaches it, or on nothing") {
    const std::pair<int, int> ROLLS[] = {{1, 0}, {50, 0}, {51, 1}, {80, 1}, {81, 2}, {100, 2}};
    for (const auto& [roll, index] : ROLLS)
        CHECK(ItemDropMgr::indexForRoll({50, 30, 20}, roll) == index);
    CHECK(ItemDropMgr::indexForRoll({10, 20}, 31) == 0);
}
TEST_CASE_FIXTURE(OlderFixture, "a treasure box opens by the number owned, and at once") {
    struct : IOpenTresureBox {
        std::vector<int> items;
        void SendCardToServer() override {}
        void GetItems(const std::vector<ItemStack>& given) override {
            for (const ItemStack& stack : given)
                items.push_back(stack.itemId);
        }
    } player;
    ServerData server;
    server.apply(R"({"status":1,"dropList":{"level":[2,5],"items":["","2_500","1_5"],
        "rate1":[[0,100],[0,0,100]],"rate2":[[100],[0,100]],"rate3":[[0,0,100]]}})");
    OlderMenus::get();
    const struct {
        int owned;
        std::vector<int> items;
    } CASES[] = {{2, {2, 0, 1}}, {3, {1, 2, 0}}, {12, {2, 0, 1}}};
    ItemDropMgr& boxes = *ItemDropMgr::instance;
    for (const auto& each : CASES) {
        player.items.clear();
        ItemDropMgr::setOwnBox(each.owned);
        boxes.waitServerCallback = true;
        boxes.OpenTresureBox(player);
        CHECK(player.items == each.items);
    }
    player.items.clear();
    boxes.waitServerCallback = true;
    boxes.GetItemDelay();
    seconds(2.5);
    CHECK(player.items == std::vector<int>{2, 0, 0});  // without the server's consent
}
TEST_CASE_FIXTURE(OlderFixture, "a saved array is filled up with zeros") {
    UITools::setFloatArrayInPrefs({1.5f, 2}, "times");
    UITools::setStringArrayInPrefs({"a"}, "names");
    CHECK(UITools::getFloatArrayInPrefs("times", 3) == std::vector<float>{1.5f, 2, 0});
    CHECK(UITools::getStringArrayInPrefs("names", 2) == std::vector<std::string>{"a", ""});
}

TEST_CASE_FIXTURE(OlderFixture, "testers begin with runes of every colour but blue") {
    CHECK(have(UICurrencyType::Red_Rune) == 0);
    settings.set("platform=test");
    CHECK(have(UICurrencyType::Red_Rune) == 6);
    CHECK(have(UICurrencyType::Blue_Rune) == 0);
}

TEST_CASE("escapes in a table's line become characters, unless JSON needs them") {
    CHECK(ProjectUtil::uncode(R"(\u4f60\u597D \u00e9\u0041)") == "你好 éA");
    for (const char* kept : {R"(\u0022)", R"(\\u4f60)", R"(\ud83d\ude00)", R"(\u4fxx)", R"(\u4f6)"})
        CHECK(ProjectUtil::uncode(kept) == kept);
}

TEST_CASE("a deep copy holds the described fields only") {
    Item sword;
    sword.name = "剑";
    sword.setCount(3);
    const Item copy = UITools::DeepCopy(sword);
    CHECK(copy.name == "剑");
    CHECK(copy.Count() == 0);
}
