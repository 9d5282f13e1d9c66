/*
 * Opens the screen shown before a level and checks its texts, its icons and what its buttons set
 * off. Entry puts the player before a chosen level; the cases then set energy, stars, diamonds or
 * the level's state and tap. What follows is read from the top panel, the owned items, the
 * messages told and game.went, where the steps that leave the screen are recorded. Level state and
 * owned items outlive a single showing, so the looped cases set them anew on each pass.
 */
#include "game/level_map/GameLevelDescUI.h"
#include "game/core/G_DataType.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "tests/game/level_map/LevelScreensFixture.h"
#include <doctest/doctest.h>

namespace {
struct Entry : LevelScreensFixture {
    // Shows the screen and lets 0.4 seconds go by before anything is read or tapped. The second
    // number is the level that a special one was entered from.
    void enter(int id, int specialFromLevel = 0) {
        GameLevelDescUI::Show(LevelId(id), specialFromLevel);
        pass(0.4);
    }
    int enteredFrom = 0;
    void onSpecial(EnterSpecialLevel& event) { enteredFrom = event.fromLevel; }
};
}  // namespace

TEST_CASE_FIXTURE(Entry, "the screen before a level tells what it asks, costs and brings") {
    enter(1);
    CHECK(text("labTarget") == "跑完60米");
    CHECK(text("labCost") == "消耗5点");
    CHECK(all("spLogo") == "rune_cyan rune_red coin coin diamond coin diamond shield ");
    CHECK(text("btnStar") == "挑 战");
    CHECK(all("spFlag") == "");
    CHECK(all("sign") == "");
    back();
    CHECK(top() == "");

    // The level is won with two stars: the button now speaks of another try, and two of the three
    // flags change.
    level(1).SaveState(LockState::Complete);
    level(1).SaveStar(2);
    enter(1);
    CHECK(text("btnStar") == "再次挑战");
    CHECK(all("spFlag") == "geted_icon geted_icon nogeted_icon ");
    CHECK(all("sign") == "sym_tick sym_tick sym_tick sym_tick sym_tick ");  // on all but the third star's shield
}

TEST_CASE_FIXTURE(Entry, "snow falls over the screen only after a layout has asked for it") {
    enter(1);
    Node& screen = GameLevelDescUI::instance->node();
    CHECK_FALSE(screen.below("SkeletonSnowFight")->shown());
    screen.send("ShowSnow");
    CHECK(screen.below("SkeletonSnowFight")->shown());
}

TEST_CASE_FIXTURE(Entry, "a level starts for who has reached it and has the energy") {
    struct Case {
        const char* what;
        int level, energy;
        std::string went, top;
        int left;
    };
    // The level costs 5: with 5 points the run starts and 0 are left, with 4 the energy screen
    // opens and all 4 stay. The third has plenty, so that only the closed level can stop him.
    const Case cases[] = {
        {"just enough", 1, 5, "run;", "", 0},
        {"one too few", 1, 4, "", ModelLevel_AddPhysicles::Name, 4},
        {"not reached", 3, 9, "", GameLevelDescUI::Name, 9},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        give(ItemID::Physical, c.energy);
        enter(c.level);
        tap("btnStar");
        // The exchange also empties the record, so a run started by one case isn't taken for a
        // start in the next.
        CHECK(std::exchange(game.went, "") == c.went);
        CHECK(top() == c.top);
        CHECK(owned(ItemID::Physical) == c.left);
        back();
    }
    CHECK(told("本关暂未开启"));
}

TEST_CASE_FIXTURE(Entry, "a weak hero is warned first, and pays only when he insists") {
    level(5).SaveState(LockState::Open);
    // Exactly the price is given: the level is open and can be paid, so nothing but the warning
    // holds the start back.
    give(ItemID::Physical, 5);
    enter(5);
    tap("btnStar");
    CHECK(owned(ItemID::Physical) == 5);
    // Calling the prompt's stored answer is the player insisting. The page is turned to first,
    // then the run starts, and the 5 points go only now.
    game.prompted();
    CHECK(game.went == "page 4 100;run;");
    CHECK(owned(ItemID::Physical) == 0);
}

TEST_CASE_FIXTURE(Entry, "a special level hears that it was entered") {
    // The test's own class derives from Entry, so a bare this wouldn't match the class of the
    // member pointer. Removal must name the same pair, and comes before the fixture is gone.
    GameEventDispatcher::addListener(static_cast<Entry*>(this), &Entry::onSpecial);
    give(ItemID::Physical, 5);
    enter(-2, 7);
    tap("btnStar");
    CHECK(enteredFrom == 7);
    // The stored number is one below the id: -2 becomes -3.
    CHECK(GameDataManager::getVali(G_DataType::Game_Level) == -3);
    GameEventDispatcher::removeListener(static_cast<Entry*>(this), &Entry::onSpecial);
}

TEST_CASE_FIXTURE(Entry, "who lacks stars unlocks a level for diamonds") {
    struct Case {
        const char* payments;
        int diamonds, left;
        bool opens;
    };
    // One star is lacking, and it costs 20. With 19 and a refused payment nothing changes; 20 are
    // used up; with 19 and a granted payment 69 are left, so 70 were bought: 19 + 70 - 20.
    for (const Case& c : {Case{"refuse", 19, 19, false}, Case{"refuse", 20, 0, true}, Case{"grant", 19, 69, true}}) {
        CAPTURE(c.payments);
        CAPTURE(c.diamonds);
        settings.set(std::string("payments=") + c.payments);
        // Brings the total to 2 whatever it was before, which keeps 2/3 true on each pass.
        ModelLevel_Interface::AddStars(2 - ModelLevel_Interface::GetGameStars());
        // An earlier pass may have unlocked the level.
        level(2).SaveState(LockState::Lock);
        give(ItemID::Diamond, c.diamonds);
        enter(2);
        CHECK(text("labNeedStar") == "2/3");
        tap("btnUnlock");
        CHECK(owned(ItemID::Diamond) == c.left);
        CHECK(text("btnStar") == (c.opens ? "挑 战" : ""));
        CHECK(told(c.opens ? "解锁成功" : "钻石不足"));
    }
}
