#include "engine/widgets/Sprite.h"
#include "game/core/G_DataType.h"
#include "game/core/PendingRewards.h"
#include "game/run_screens/New_ClickResurrectionUI.h"
#include "tests/game/run_screens/FallFixture.h"
#include <doctest/doctest.h>

using Data = GameDataManager;
using Challenge = New_ClickResurrectionUI;

namespace {
struct Veteran : FallFixture {
    Veteran() { own(ItemID::Role1, 2); }
    void taps(int count) {
        for (int i = 0; i < count; ++i)
            Challenge::instance->fillBtn();
    }
};
}  // namespace

TEST_CASE_FIXTURE(FallFixture, "the challenge of taps comes as the server says, and never for the first hero's first level") {
    struct Case {
        std::string what, parameters;
        int heroLevel;
        bool comes;
    };
    const Case cases[] = {
        {"no word of it", R"("other":1)", 2, false},
        {"sure", R"("DeadGiftBox":"100_99_9")", 2, true},
        {"a beginner", R"("DeadGiftBox":"100_99_9")", 1, false},
        {"no chance", R"("DeadGiftBox":"0_5_9")", 2, false},
        {"two numbers", R"("DeadGiftBox":"100_5")", 2, false},
        {"no numbers", R"("DeadGiftBox":"a_b_c")", 2, false},
        {"one of two was had", R"("DeadGiftBox":"100_99_2")", 2, true},
        {"both were had", R"("DeadGiftBox":"100_99_2")", 2, false},
        {"switched off", R"("DeadGiftBox":"100_99_9","isOpenClickResurrection":0)", 2, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        serverSays(c.parameters);
        own(ItemID::Role1, c.heroLevel);
        CHECK(Challenge::ShowPreDieUI() == c.comes);
        panels.HidePanel(Challenge::Name);
    }
}

TEST_CASE_FIXTURE(Veteran, "the challenge always ends, in a revival or in the prompt") {
    serverSays(R"("DeadGiftBox":"100_99_9","ClickLimitCounts":12)");
    fall();
    tap("btnFill");
    taps(10);
    bool revived = false;
    SUBCASE("the last tap") {
        taps(1);
        frames();
        revived = true;
    }
    SUBCASE("the last tap in the last frame") {
        seconds(4);
        taps(1);
        frame(1);
        revived = true;
    }
    SUBCASE("the last tap, then the back key") {
        taps(1);
        Challenge::instance->OnClose();
        revived = true;
    }
    SUBCASE("one too few") {
        seconds(5);
        CHECK(tips() == "复活失败;");
    }
    SUBCASE("the back key") { back(); }
    CHECK(top() == (revived ? "GameRunUI" : "NoteUpgradeUI"));
    taps(20);  // his finger goes on
    seconds(6);
    CHECK(game.revivals == int(revived));
    CHECK(Data::getVali(G_DataType::Resurrect_Count) == int(revived));
    CHECK(DataController::getTimesForDay(1) == int(revived));
}

TEST_CASE_FIXTURE(Veteran, "who pays after a lost challenge doesn't run on below the words that he has failed") {
    serverSays(R"("DeadGiftBox":"100_99_9")");
    own(ItemID::Diamond, 10);
    fall();
    seconds(6);
    REQUIRE(tips() == "复活失败;");
    tap("button1");
    REQUIRE(game.revivals == 1);
    seconds(0.5);
    CHECK(tips().empty());
}

TEST_CASE_FIXTURE(Veteran, "the taps needed are the last that the server gave and that can be reached") {
    serverSays(R"("DeadGiftBox":"100_99_9","ClickLimitCounts":30)");
    fall();
    taps(10);
    CHECK(scene.stage.find("fillContent_Front")->component<Sprite>()->fill == doctest::Approx(0.5));
    taps(20);
    frames();
    serverSays(R"("ClickLimitCounts":0)");
    fall();
    taps(29);
    frames();
    CHECK(game.revivals == 1);
    taps(1);
    frames();
    CHECK(game.revivals == 2);
}

TEST_CASE_FIXTURE(Veteran, "the gift pack amid the taps stops time until it is answered, whichever way") {
    serverSays(R"("DeadGiftBox":"100_2_9")");
    fall();
    taps(2);
    CHECK(text("btnFill") == "购  买");
    taps(1);
    seconds(8);
    REQUIRE(top() == "NoticeUI");
    CHECK(scene.stage.timeScale == 0);
    bool bought = false;
    SUBCASE("bought") {
        tap("btnConfirm");
        bought = true;
    }
    SUBCASE("it can't be paid") {
        settings.set("payments=refuse");
        tap("btnConfirm");
    }
    SUBCASE("declined") { tap("btnCancel"); }
    SUBCASE("the back key") { back(); }
    frames(3);
    CHECK(scene.stage.timeScale == 1);
    CHECK(game.revivals == int(bought));
    CHECK((owned(ItemID::Coin) > 0) == bought);
    CHECK(top() == (bought ? "GameRunUI" : Challenge::Name));
    if (!bought)
        return;
    fall();  // and it is offered again
    taps(3);
    CHECK(top() == "NoticeUI");
}

TEST_CASE_FIXTURE(Veteran, "a fall in an adventure offers what helps on that level") {
    data.CurSelectGameMode = GameMode::Adventure;
    Data::setVal(G_DataType::Game_Level_Type, 0);
    const int mission = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(1))->unDoneMissionIds.at(0);
    tableText("MissionConfig", "<ArrayOfLevelMission><LevelMission><Mission_Index>" + std::to_string(mission)
                                   + "</Mission_Index><Mission_type>13</Mission_type></LevelMission></ArrayOfLevelMission>");
    Tables::current().reload("MissionConfig");
    const auto pageAt = [&](int gameLevel) {
        Data::setVal(G_DataType::Game_Level, gameLevel);
        fall();
        const NoteUIType page = NoteUpgradeUI::instace->shownPage().curNoteType;
        NoteUpgradeUI::instace->ClosePage();
        return page;
    };
    CHECK(pageAt(-15) == NoteUIType::NewYearActivity);
    CHECK(pageAt(0) == NoteUIType::SchoolBus);
    CHECK(pageAt(9999) != NoteUIType::SchoolBus);  // a level that the map lacks
    give(ItemID::Car, 1);
    CHECK(pageAt(0) != NoteUIType::SchoolBus);
}

TEST_CASE_FIXTURE(Veteran, "who declines sees his run settled, and has its coins once, also when the game ends there") {
    Data::setVal(G_DataType::Coin_Collection, 40);
    Data::setVal(G_DataType::Distance_Game, 1234.9f);
    fall();
    back();
    seconds(1.2);
    REQUIRE(shown() == "ScoreCountUI");
    CHECK(text("labDistance") == "1234");
    CHECK(owned(ItemID::Coin) == 0);
    SUBCASE("closed") {
        tap("btnOk");
        CHECK(owned(ItemID::Coin) == 40);
    }
    SUBCASE("never closed") {}
    PendingRewards::collectAll();  // as the next start does
    CHECK(owned(ItemID::Coin) == 40);
}
