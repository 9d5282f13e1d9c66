#include "game/core/GameDataManager.h"
#include "engine/base/Fault.h"
#include "game/core/G_DataType.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/Item.h"
#include "game/core/ItemID.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>
using enum G_DataType;
using Data = GameDataManager;

TEST_CASE_FIXTURE(GameFixture, "the best results only rise, each on its own side") {
    Data::setVal(Distance_Highest, 100);
    Data::setVal(Distance_Game, 120);
    Data::setVal(Distance_Game, 50);
    CHECK(Data::getVali(Distance_Highest) == 120);
    Data::addVal(Distance_Game, 100);
    CHECK(Data::getVali(Distance_Highest) == 150);
    Data::addVal(Score_Game, 2.5f);
    CHECK(Data::getValf(Score_Highest) == 2.5f);
    CHECK(Data::getVali(Score_Highest) == 0);
}
TEST_CASE_FIXTURE(GameFixture, "values by index also go into the cell itself") {
    Data::setVal(Prop_Add_Time, 3, 5);
    CHECK(Data::getData(Prop_Add_Time).list.size() == 4);
    CHECK(Data::getVali(Prop_Add_Time, 3) == 5);
    CHECK(Data::getVali(Prop_Add_Time, 9) == 0);
    CHECK(Data::getVali(Prop_Add_Time, -1) == 5);
    Data::addVal(Prop_Add_Time, 2, 4);
    Data::addVal(Prop_Add_Time, 2, 4);
    CHECK(Data::getVali(Prop_Add_Time, 2) == 8);
    CHECK(Data::getVali(Prop_Add_Time) == 13);
    Data::addVal(PickUpType::金币, 2147483647);
    Data::addVal(PickUpType::金币, 2);
    CHECK(Data::getVali(Coin_Collection) == 2147483647);  // it would be negative if it went on
    CHECK_THROWS_AS(Data::getVali(G_DataType(151)), Fault);
}
TEST_CASE_FIXTURE(GameFixture, "a cell with a text reads as a number only when asked to, and stays one of text") {
    Data::setVal(Channel_ID, "12");
    CHECK(Data::getVali(Channel_ID, true) == 12);
    CHECK(Data::getVali(Channel_ID, false) == 0);
    CHECK(Data::getValf(Channel_ID, true) == 12);
    Data::resetVal(Channel_ID);
    CHECK(Data::getValstr(Channel_ID, true) == "");
    CHECK(Data::getValstr(Box, true) == "0");
}

TEST_CASE_FIXTURE(GameFixture, "who listens to a cell hears each setting of it, and no reset") {
    struct Ear {
        int heard = 0;
        void on(G_HealthEvent&) { ++heard; }
    } ear;
    GameEventDispatcher::addListener(&ear, &Ear::on);
    Data::setVal(Health, 3);
    Data::setVal(Health, 3);
    Data::addVal(Health, -1);
    Data::Reset();
    CHECK(ear.heard == 3);
    CHECK(Data::getVali(Health) == 0);
}
TEST_CASE_FIXTURE(GameFixture, "a run starts with its counters at 0, its set-up kept, and the level told") {
    struct Ear {
        std::vector<int> levels;
        int coins = -1;
        void on(G_StartGameEvent& e) {
            levels.push_back(e.curLevelId);
            coins = Data::getVali(Coin_Collection);
        }
    } ear;
    GameEventDispatcher::addListener(&ear, &Ear::on);
    CHECK(!Data::CurrentGaming());
    Data::ResetInGame();
    CHECK(!Data::HasEnterLevelMode());
    Data::setVal(Game_Level, 7);
    Data::setVal(Role_Id, 102);
    Data::setVal(Coin_Collection, 5);
    Data::setVal(Coin_Collection, 1, 5);
    Data::addCostItem(ItemID::Shield, 2);
    Data::addCostItem(ItemID::Shield, 1);
    CHECK(Data::getCostItems().at(0).Count() == 3);
    Data::dynamicData().RunTime = 9;
    Data::ResetInGame();
    CHECK(ear.levels == std::vector<int>{-9999, 7});
    CHECK(ear.coins == 0);
    CHECK(Data::getVali(Coin_Collection, 1) == 0);
    CHECK(Data::getVali(Role_Id) == 102);
    CHECK(Data::getCostItems().empty());
    CHECK(Data::dynamicData().RunTime == 0);
    CHECK(Data::HasEnterLevelMode());
    CHECK(Data::CurrentGaming());
}

TEST_CASE_FIXTURE(GameFixture, "what is chosen reads as an item and as a place in the list") {
    struct Case {
        G_DataType cell;
        int value;
        int (*read)();
        int result;
    };
    const Case cases[] = {
        {Role_Id, 103, Data::getCurrentRoleIndex, 3},
        {Role_Id, 3, Data::getCurrentRoleId, 103},
        {Role_Id, -1, Data::getCurrentRoleId, 99},
        {Pet_ID, 33, Data::getCurrentPetIndex, 2},
        {Pet_ID, 2, Data::getCurrentPetId, 33},
        {Pet_ID, -1, Data::getCurrentPetId, -1},
        {Pet_ID, -1, Data::getCurrentPetIndex, -1},
        {Rider_ID, 3, Data::getCurrentRiderId, 933},
        {Rider_ID, 935, Data::getCurrentRiderId, 935},
        {Rider_ID, 935, Data::getCurrentRiderIndex, 5},
        {Snow_Board_Index, 961, Data::getCurrentSnowboardIndex, 1},
        {Snow_Board_Index, -5, Data::getCurrentSnowboardId, -1},
    };
    for (const Case& c : cases) {
        CAPTURE(int(c.cell));
        CAPTURE(c.value);
        Data::setVal(c.cell, c.value);
        CHECK(c.read() == c.result);
    }
    CHECK(indexOf(HeroId(105)).value == 5);
    CHECK(idOf(PetIndex()).value == -1);
    CHECK(gameLevelOf(levelOf(-15)) == -15);
}
TEST_CASE("the season follows the calendar") {
    struct Case {
        int month, day, season;
    };
    for (const Case& c : {Case{10, 30, 0}, {10, 31, 1}, {11, 6, 1}, {11, 7, 0}, {12, 18, 0}, {12, 19, 2}, {12, 31, 2}, {1, 1, 0}}) {
        const Clock clock(DateTime::of(2026, c.month, c.day, 23, 59));
        CAPTURE(c.month);
        CAPTURE(c.day);
        CHECK(Data::getActivityId() == c.season);
    }
}
TEST_CASE_FIXTURE(GameFixture, "the time of a prop takes all bonuses in") {
    CHECK(Data::getPropAddedTime(G_Prop_Type::Magnet, 10) == 10);
    Data::getData(Prop_Add_Time).fVal = 2;
    Data::getData(Prop_Add_Rate).list.resize(2);
    Data::getData(Prop_Add_Rate).list.at(0).fVal = 0.5f;
    CHECK(Data::getPropAddedTime(G_Prop_Type::Magnet, 10) == 18);
    CHECK(Data::getPropAddedTime(G_Prop_Type::Shark, 10) == 12);
}
