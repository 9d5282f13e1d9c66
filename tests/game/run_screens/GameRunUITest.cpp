#include "game/run_screens/GameRunUI.h"
#include "engine/widgets/ProgressBar.h"
#include "game/ads/module/VexAdsAPI.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/GamePauseUI.h"
#include "game/run_screens/display/MissionLine.h"
#include "game/run_screens/display/TaskInfo.h"
#include "game/sdk/compliance/VexSDKInterface_StringCallback.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/run_screens/DisplayFixture.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

extern long allocations;

using Data = GameDataManager;

TEST_CASE_FIXTURE(DisplayFixture, "the display follows the run") {
    run(0);
    CHECK(text("labCoin") == "12");
    CHECK(text("labTarget") == "40/250");
    Data::addVal(G_DataType::Coin_Collection, 1);
    Data::addVal(G_DataType::Distance_Game, 41.7f);
    Data::setVal(G_DataType::Task_Progress, 41);
    frames();
    CHECK(text("labCoin") == "13");
    CHECK(text("labDistance") == "41米");
    CHECK(text("labTarget") == "41/250");
    Data::addVal(G_DataType::Distance_Game, 260.0f);  // between the goal and the exit he runs on
    Data::setVal(G_DataType::Task_Progress, 265);
    frames();
    CHECK(text("labTarget") == "250/250");
}
TEST_CASE_FIXTURE(DisplayFixture, "a bar shows how long the hero stays a giant") {
    run(0);
    const Node& face = *part("giantTime").child("face");
    for (const float seconds : {8.0f, 4.0f, 1.0f, 0.0f, 2.0f}) {  // the last time he became one anew
        CAPTURE(seconds);
        game.giant = seconds;
        frames();
        CHECK(face.active() == (seconds > 0));
        if (seconds > 0)
            CHECK(face.componentBelow<ProgressBar>()->value() == (seconds == 2 ? 1 : seconds / 8));
    }
}
TEST_CASE_FIXTURE(DisplayFixture, "a busy run makes the display allocate nothing") {
    give(FIRST_WEAPON, 1);
    run(COIN_LEVEL);
    tap("btnLeft");
    const auto play = [&] {
        for (int i = 0; i < 180; ++i) {
            for (const G_DataType cell : {G_DataType::Coin_Collection, G_DataType::Kill_NPC, G_DataType::Task_Progress})
                Data::addVal(cell, 1);
            Data::addVal(G_DataType::Distance_Game, 1.0f);
            GameRunUI::showCombo(-1);
            GameRunUI::showRewardTips(20, "金币");
            GameRunUI::instance->showDamage({0, 200}, 35);
            frames();
        }
    };
    play();
    const long before = allocations;
    play();
    CHECK(allocations == before);
}
TEST_CASE_FIXTURE(DisplayFixture, "a mission that ends with the time counts down, without hours") {
    run(ENDLESS);
    LevelMission escort{.Mission_type = 13, .Mission_Value = 40};
    Data::setVal(G_DataType::Game_Time_Remain, 0);
    display().missionLine->init(&escort);
    CHECK(text("labTarget") == "00:40");  // until the countdown begins
    Data::setVal(G_DataType::Game_Time_Remain, 3725);
    frames(1);
    CHECK(text("labTarget") == "02:05");
    Data::setVal(G_DataType::Game_Time_Remain, 0);
    frames(1);
    CHECK(text("labTarget") == "00:00");
    CHECK(!seen("labFinds"));
}
TEST_CASE_FIXTURE(DisplayFixture, "a hunt against the clock shows both the time and what was found") {
    run(ENDLESS);
    LevelMission hunt{.Mission_type = 12};
    Data::setVal(G_DataType::Game_Time_Remain, 38);
    Data::setVal(G_DataType::Task_Total, 6);
    display().missionLine->init(&hunt);
    Data::setVal(G_DataType::Task_Progress, 2);
    frames(1);
    CHECK(text("labTarget") == "00:38");
    CHECK(text("labFinds") == "2/6");
    Data::setVal(G_DataType::Task_Progress, 7);
    frames(1);
    CHECK(text("labFinds") == "6/6");
}
TEST_CASE_FIXTURE(DisplayFixture, "the end of the mission is told, and a second try begins afresh") {
    give(FIRST_WEAPON, 1);
    run(0);
    tap("btnLeft");
    GameEventDispatcher::dispatcherEvent(MissionEvent(-1, true));
    CHECK(seen("success"));
    CHECK(StoryInterface::current().getIsMissionEndd());
    seconds(3);
    CHECK(!seen("Righttoleft"));

    GameRunUI::Hide(false);  // only for a prompt: nothing changes
    GameRunUI::Show();
    CHECK(seen("tick"));
    CHECK(coolsDown("btnLeft"));

    GameRunUI::Initialize(true);
    GameRunUI::Show();
    CHECK(!seen("tick"));
    CHECK(!coolsDown("btnLeft"));
    CHECK(seen("Righttoleft"));
    GameEventDispatcher::dispatcherEvent(MissionEvent(-1, false));
    CHECK(seen("targetFailed"));
}
TEST_CASE_FIXTURE(DisplayFixture, "what the player improves during a run counts at once") {
    give(ItemID::Role1, 1);
    run(0);
    Data::setVal(G_DataType::Health, 1);
    ItemManager::instance->UpgradeItemTo(ItemID::Role1, 5);
    const Row<RoleLevelProperty> level = RoleConfig::getRoleLevelInfo(HeroId(ItemID::Role1), 5);
    CHECK(Data::getVali(G_DataType::Health) == level->lifeLevel);
    CHECK(Data::getValf(G_DataType::Role_Attack) == level->attack);

    WeaponConfig::UpgradeWeapon(WeaponId(FIRST_WEAPON), true);
    CHECK(Data::getVali(G_DataType::Weapon_Id) == FIRST_WEAPON);
    CHECK(Data::getVali(G_DataType::Weapon_Index) == 1);
    CHECK(game.heard == "upgrade 2;");
}
TEST_CASE_FIXTURE(DisplayFixture, "an endless run has no goal") {
    run(ENDLESS);
    CHECK(text("labCoin") == "12");
    CHECK(!seen("labTarget"));
}

TEST_CASE_FIXTURE(DisplayFixture, "a lost life reddens the screen, but not one that was lost while the display was hidden") {
    run(ENDLESS);
    GameRunUI::Hide(false);
    Data::setVal(G_DataType::Health, 2);
    GameRunUI::Show();
    frames(2);
    CHECK(!seen("hurtSp"));
    Data::setVal(G_DataType::Health, 1);
    frames(2);
    CHECK(seen("hurtSp"));
    seconds(2.6);
    CHECK(!seen("hurtSp"));
}

TEST_CASE_FIXTURE(DisplayFixture, "a combo is shouted from the second hit on, up to 99, and ends a second after the last") {
    run(ENDLESS);
    GameRunUI::showCombo(-1);
    CHECK(!seen("firstNum"));
    GameRunUI::showCombo(-1);
    CHECK(seen("ComboSprite"));
    seconds(0.2);
    CHECK(seen("firstNum"));
    CHECK(!seen("secondNum"));
    for (int i = 0; i < 100; ++i)
        GameRunUI::showCombo(-1);
    CHECK(picture("firstNum") + picture("secondNum") == "combo_9combo_9");
    seconds(0.9);
    CHECK(seen("firstNum"));
    seconds(0.2);
    CHECK(!seen("firstNum"));
}

TEST_CASE_FIXTURE(DisplayFixture, "the pause holds the run until it is closed, also by the back key") {
    run(0);
    back();
    frames(30);
    CHECK(shown() == "GameRunUI GamePauseUI");
    CHECK(paused());
    back();
    frames(30);
    CHECK(shown() == "GameRunUI");
    CHECK(!paused());
    tap("btnPause");
    seconds(0.5);
    tap("btnContinue");
    CHECK(!paused());
}
TEST_CASE_FIXTURE(DisplayFixture, "the pause button plays the advert of its position, on iOS too") {
    SUBCASE("Android") {}
    SUBCASE("iOS") { settings.set("platform=ios"); }
    GameServices services;
    AskedServices network;
    network.given = true;
    const Ref<Node> sdk = scene.templates.copy("world/services", scene.stage.root());
    VexAdsAPI::InitSDK();
    sdk->componentBelow<VexSDKInterface_StringCallback>()->OnResult(
        R"({"status":1,"coverParam":[{"site":2,"rate":100,"limit":9}],"data":[{"pool_type":0,"ad_detail":["net|a|k|page|0|99|1"]}]})");
    run(0);
    seconds(1.5);
    scene.stage.find("__dynamic_event__")->send("onLoadSuccess", std::string(R"({"revert":{"channel":"net","unit":"page","pool":0}})"));
    REQUIRE(network.asked.find("ShowAd") == std::string::npos);
    tap("btnPause");
    CHECK(network.asked.find("ShowAd") != std::string::npos);
    CHECK(paused());
}
TEST_CASE_FIXTURE(DisplayFixture, "who leaves a run keeps its coins once") {
    run(0);
    give(ItemID::Coin, 100);
    GamePauseUI::Show();
    seconds(0.5);
    tap("btnHome");
    CHECK(owned(ItemID::Coin) == 112);
    CHECK(!GamePauseUI::instance);
    CHECK(UIManager::instance->IsShown(LoadingInGame::Name));
}
TEST_CASE_FIXTURE(DisplayFixture, "a suggested screen leads back to the pause, over the display") {
    run(0);
    GamePauseUI::Show();
    seconds(0.5);
    GameRunUI::Hide(false);
    GamePauseUI::instance->hide();
    seconds(0.5);
    GamePauseUI::instance->onBackEvt();
    seconds(0.5);
    CHECK(shown() == "GameRunUI GamePauseUI");
    CHECK(paused());
}
TEST_CASE_FIXTURE(DisplayFixture, "a group of the display is switched alone") {
    run(0);
    display().ShowPosition(GameRunPanelPosition::Prop, false, false);
    CHECK(!seen("btnProp1"));
    CHECK(seen("btnPause"));
    display().ShowPosition(GameRunPanelPosition::Top, false, true);
    display().ShowPosition(GameRunPanelPosition::Prop, true, false);
    CHECK(seen("btnProp1"));
    CHECK(!seen("btnPause"));
}
TEST_CASE_FIXTURE(DisplayFixture, "the display's own score weighs metres, coins and the kills of a combo") {
    run(0);
    Data::setVal(G_DataType::Distance_Game, 100.0f);
    Data::setVal(G_DataType::Kill_NPC, 4);
    Data::setVal(G_DataType::Kill_NPC_Batter, 3);
    CHECK(display().calcScore() == doctest::Approx(74.4));
}
TEST_CASE_FIXTURE(DisplayFixture, "the note of a task shows its reward or its failure, never both") {
    run(0);
    display().mTaskUIInfo->showSuccess("金币×200");
    CHECK(text("labTaskReward") == "金币×200");
    CHECK(!seen("rlMessage1"));
    display().mTaskUIInfo->showFailed();
    CHECK(seen("rlMessage1"));
    CHECK(!seen("labTaskReward"));
}
TEST_CASE_FIXTURE(DisplayFixture, "who comes back to the game finds the run paused, unless a lesson holds it") {
    run(0);
    scene.stage.root().sendBelow("OnApplicationPause", true);
    CHECK(!GamePauseUI::instance);
    SUBCASE("running") {
        scene.stage.root().sendBelow("OnApplicationPause", false);
        CHECK(GamePauseUI::instance);
    }
    SUBCASE("in a lesson") {
        pickUp(PickUpEvent::TYPE_WEAPON, 0);
        scene.stage.root().sendBelow("OnApplicationPause", false);
        back();
        CHECK(!GamePauseUI::instance);
    }
}
TEST_CASE_FIXTURE(DisplayFixture, "the tip about wings comes only while the hero wears them") {
    run(ENDLESS);
    for (const bool wings : {false, true}) {
        game.wings = wings;
        display().ShowWingTip();
        seconds(0.3);
        CHECK(tips() == (wings ? "翅膀技能使用中;" : ""));
    }
}
TEST_CASE_FIXTURE(DisplayFixture, "a story that was asked for during the run is told a second after the check") {
    run(0);
    StoryInterface::current().setInstructGame(2);
    display().CheckStroy();
    seconds(0.8);
    CHECK(!seen("npc"));
    seconds(0.4);
    CHECK(seen("npc"));
}
