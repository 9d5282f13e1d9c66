#include "engine/widgets/Widget.h"
#include "game/core/GameDataManager.h"
#include "game/facade/DataController.h"
#include "game/facade/UIconfig.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>
#include <memory>

using Money = UICurrencyType;

TEST_CASE_FIXTURE(PanelFixture, "the older wallet starts with a little, pays only what it has and never owes") {
    NimUIInterface& facade = *NimUIInterface::instance;
    CHECK(facade.GetPlayerCurrency(Money::Coin) == 1000);
    CHECK(facade.GetPlayerCurrency(Money::Tools2_WudiChange) == 0);
    CHECK(!facade.CostCurrency(Money::Coin, 1001));
    CHECK(facade.CostCurrency(Money::Coin, 1000));
    CHECK(facade.getHeroCoins() == 0);
    facade.AddPlayerCurrency(Money::Diamond, -50);
    CHECK(facade.getHeroDiamonts() == 0);
    facade.AddPlayerCurrency(Money::Coin, 2'000'000'000);
    facade.AddPlayerCurrency(Money::Coin, 2'000'000'000);
    CHECK(facade.getHeroCoins() == 2147483647);
    facade.PlayerAddTools(Money::Tools_all, 2);
    std::string tools;
    for (int tool = 3; tool <= 8; ++tool)
        tools += std::to_string(facade.GetPlayerCurrency(Money(tool)));
    CHECK(tools == "033330");
}

struct ToldGame : UI_Game_Interface {
    std::string story;
    float CurCoin() override { return 12.9f; }
    void Dianjizhuisha() override { story += "chase "; }
    bool SkillEvent(UISkillType type, int time) override {
        story += std::to_string(int(type)) + ":" + std::to_string(time) + " ";
        return true;
    }
};
TEST_CASE_FIXTURE(PanelFixture, "screens may ask for the game before it is there and after it is gone") {
    NimUIInterface& facade = *NimUIInterface::instance;
    CHECK(!NimUIInterface::gameInterface);
    CHECK(facade.getToolsUseTime(Money::Coin) == -1);
    CHECK(facade.getShieldTime() == 0);  // no panel offers one
    CHECK(NimUIInterface::gameInterface->PauseGame());
    auto game = std::make_unique<ToldGame>();
    NimUIInterface::RegisterGameInterface(*game);
    CHECK(facade.GetShowCoin() == 12);
    facade.RunClickLeft_DiJiZhuiSha();
    CHECK(game->story == "");
    newNode("ReverseBoss");
    facade.RunClickLeft_DiJiZhuiSha();
    CHECK(game->story == "chase ");
    game.reset();
    CHECK(NimUIInterface::getInterface() == nullptr);
    CHECK(facade.GetShowCoin() == 0);
}
TEST_CASE_FIXTURE(PanelFixture, "a hero's own two skills reach the game under that hero's numbers") {
    DataController& data = *newNode("data").add<DataController>();
    ToldGame game;
    NimUIInterface::RegisterGameInterface(game);
    struct Case {
        int hero;
        UISkillType type;
        const char* sent;
    };
    const Case cases[] = {
        {100, UISkillType::Specific_1, "5:8 "}, {102, UISkillType::Specific_2, "10:8 "}, {103, UISkillType::Specific_2, "12:8 "},
        {104, UISkillType::Specific_2, "2:8 "}, {102, UISkillType::Fire_Storm, "4:8 "},
    };
    for (const Case& c : cases) {
        CAPTURE(c.hero);
        game.story.clear();
        data.CurSelectRoleIdInUI = c.hero;
        NimUIInterface::instance->SetSkillValue(c.type, 8);
        CHECK(game.story == c.sent);
    }
}
TEST_CASE_FIXTURE(PanelFixture, "a tool without a button is no place to write") {
    NimUIInterface& facade = *NimUIInterface::instance;
    facade.setToolsIndex(Money::Tools3_DoubleAttack, 2);
    facade.setToolsIndex(Money::Tools2_WudiChange, 7);
    facade.setToolsIndex(Money::Pony_roll6, 7);
    std::string slots;
    for (int i = -1; i <= 5; ++i)
        slots += std::to_string(facade.getToolsIndex(i)) + " ";
    CHECK(slots == "-1 -1 2 -1 -1 -1 -1 ");
}

TEST_CASE_FIXTURE(PanelFixture, "the run stands still until its last holder lets go") {
    NimUIInterface& facade = *NimUIInterface::instance;
    const Ref<Widget> pause = newNode("pause").add<Widget>(), offer = newNode("offer").add<Widget>();
    facade.setGameRunPause(true);  // a lesson
    facade.setGameRunPause(true, pause.get());
    facade.setGameRunPause(true, offer.get());
    facade.setGameRunPause(true, offer.get());
    facade.setGameRunPause(false, offer.get());
    facade.setGameRunPause(false);
    CHECK(facade.getGamePauseState());
    pause->node().destroy();
    CHECK(!facade.getGamePauseState());

    facade.stopRun();
    facade.setGameRunPause(false);
    CHECK(facade.getGamePauseState());
    facade.resumeRun();
    CHECK(!facade.getGamePauseState());
}
