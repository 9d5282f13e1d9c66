#include "engine/widgets/ScrollView.h"
#include "engine/widgets/TouchArea.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/older/levels/CustomGrid.h"
#include "game/older/levels/GameLevelAdapter.h"
#include "game/older/levels/ModelLevel_GameOver.h"
#include "game/older/levels/ModelLevel_LevelDesc.h"
#include "game/older/run_end/ResurrectUI.h"
#include "tests/game/older/OlderFixture.h"
#include <doctest/doctest.h>

static const LittleLevelData& level(int id) { return *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(id)); }

TEST_CASE_FIXTURE(OlderFixture, "the older result completes a level and counts its stars once") {
    GameDataManager::setVal(G_DataType::Game_Level, 0);
    GameDataManager::setVal(G_DataType::Game_Result, 1);
    GameDataManager::setVal(G_DataType::Tmp_Data1, 1);
    for (int win = 0; win < 2; ++win) {
        ModelLevel_GameOver::GameOverShowTime();
        seconds(0.5);
        CHECK(level(1).LevelStatue() == LockState::Complete);
        CHECK(level(1).Star() > 0);
        CHECK(ModelLevel_Interface::GetGameStars() == level(1).Star());
        press("btnNext");
    }
}
TEST_CASE_FIXTURE(OlderFixture, "the older description guides to the first weapon once, and can't be closed meanwhile") {
    level(4).SaveState(LockState::Open);
    ModelLevel_LevelDesc::Show(LevelId(4));
    goBack();
    CHECK(ModelLevel_LevelDesc::isOpen());
    press("AnotherBtn");
    goBack();
    ModelLevel_LevelDesc::Show(LevelId(4));
    goBack();
    CHECK(!ModelLevel_LevelDesc::isOpen());
}
TEST_CASE_FIXTURE(OlderFixture, "the grid keeps a screenful of items, and binds them anew once they have slid in") {
    layout("List", R"(<node> <node name="view"> <Panel clip="true" size="700 300"/> <ScrollView/>
        <node name="grid" at="0 150"> <CustomGrid Item="screens/older/parts/level_row"/> </node> </node> </node>)");
    panels.ShowPanel("List");
    Node& grid = *scene.stage.find("grid");
    GameLevelAdapter& rows = *grid.add<GameLevelAdapter>();
    for (int id = 1; id <= 20; ++id)
        rows.levelIds.emplace_back(id);
    grid.component<CustomGrid>()->SetAdapter(rows);
    CHECK(grid.children().count() == 7);
    grid.componentAbove<ScrollView>()->moveTo({0, 640});
    frames(2);
    CHECK(text("labLevelId") == "第1关");
    seconds(3);
    CHECK(text("labLevelId") == "第11关");
    CHECK(!rows.getGameObejct(0));
}
TEST_CASE_FIXTURE(OlderFixture, "the older revive dialog spends an item before diamonds") {
    GameDataManager::setVal(G_DataType::Role_Id, ItemID::Role1);
    DataController::addValue(DataController::K_Die_time, 2);  // no beginner
    ItemManager::instance->SetItemCount(ItemID::Resurrect, 1);
    ItemManager::instance->SetItemCount(ItemID::Diamond, 10);
    for (const int left : {10, 0}) {
        ResurrectUI::open();
        seconds(0.5);
        press("btnContinue");
        CHECK(owned(ItemID::Diamond) == left);
    }
    CHECK(game.revivals == 2);
}
TEST_CASE_FIXTURE(OlderFixture, "a beginner's first death lets only the upgrade be tapped, and after it only the revival") {
    GameDataManager::setVal(G_DataType::Role_Id, ItemID::Role1);
    ResurrectUI& dialog = *ResurrectUI::open();
    const auto canTap = [&](const char* name) {
        const Ref<TouchArea> area = fingers.under(canvas.fromWorld(dialog.node().below(name)->worldPosition()));
        return area && area->node().name == name;
    };
    goBack();
    CHECK(canTap("btnUpgrade"));
    CHECK(!canTap("btnContinue"));
    ResurrectUI::hide();
    dialog.onBackEvt();
    seconds(0.5);
    CHECK(!canTap("btnUpgrade"));
    CHECK(canTap("btnContinue"));
}
