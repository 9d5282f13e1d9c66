#include "game/boot/bridges/Interface_connector.h"
#include "game/core/G_DataType.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/rules/RunRules.h"
#include "game/runner/items/ItemsFactory.h"
#include "tests/game/run/LevelFixture.h"

namespace {
struct ConnectedFixture : LevelFixture {
    NimUIInterface& facade = *make("<node><NimUIInterface/></node>").component<NimUIInterface>();
    RunRules rules;
    Interface_connector connector;
    UI_Game_Interface& game = *NimUIInterface::getInterface();
};
}  // namespace

TEST_CASE_FIXTURE(ConnectedFixture, "a run started anew by the screens begins unpaused, before the palace, with its cells cleared") {
    begin("<type>2</type><target>900</target>");
    step(100);
    facade.setGameRunPause(true);
    GameDataManager::setVal(G_DataType::Kill_NPC, 4);
    game.StartRun();
    CHECK(!facade.getGamePauseState());
    CHECK(at().z == 0);
    CHECK(cell(G_DataType::Game_Status) == 1);
    CHECK(cell(G_DataType::Tmp_Data1) == -1);
    CHECK(cell(G_DataType::Kill_NPC) == 0);
    REQUIRE(until([&] { return !opening.startAnimation; }));
}
TEST_CASE_FIXTURE(ConnectedFixture, "the score is the way and two for each coin; child 1 tells what bonuses brought") {
    GameDataManager::setVal(G_DataType::Coin_Collection, 10);
    GameDataManager::setVal(G_DataType::Distance_Game, 123.9f);
    game.CalcScore();
    CHECK(GameDataManager::getVali(G_DataType::Score_Game, 0) == 143);
    CHECK(GameDataManager::getVali(G_DataType::Score_Game, 1) == 0);
    CHECK(cell(G_DataType::Score_Game) == 143);
}
TEST_CASE_FIXTURE(ConnectedFixture, "time left is told of props that run, of nothing else") {
    ItemsFactory::factory->SetItemValue(ITEM_PROTECT, 4);
    CHECK(game.GetItemValue(UICurrencyType::Tools1_Protect) == 4);
    CHECK(game.GetItemValue(UICurrencyType::Coin) == -1);
}
