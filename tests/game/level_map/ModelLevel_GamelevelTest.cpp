/*
 * Opens the map after chosen wins and checks what it shows and in which order: the path lighting
 * up, gifts, stories, chapters, arrows, buttons and the energy countdown. Progress is made with
 * win and reach while the map is closed, then open plays its arrival for a given time. Checks at
 * different moments of the arrival tell the steps apart, and the connector's log tells what the
 * map asked of other screens. Many tests go on with the state of their previous step, so their
 * lines cannot be swapped freely.
 */
#include "engine/widgets/Sprite.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/LevelRewardUI.h"
#include "game/level_map/MapButtons.h"
#include "game/level_map/TextingLevel.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/ServerData.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "tests/game/level_map/MapScreenFixture.h"
#include <doctest/doctest.h>

namespace {
struct Map : MapScreenFixture {
    // Of the first levels: the stone (r red, b blue), the path from it (R, Y, B), and "*" where it glows.
    std::string trail(int levels) {
        std::string text;
        // A stone and its path give two letters and perhaps a star: "rB* " is a red stone with a
        // blue path, glowing. The letters are the first ones of the picture names, so renaming the
        // pictures changes them.
        for (int id = 1; id <= levels; ++id) {
            Node& stone = part(textOf("level{}", id).c_str());
            const TextingLevel& path = *stone.componentAbove<TextingLevel>();
            text += textOf("{}{}{} ", stone.component<Sprite>()->picture()[0], char(std::toupper(path.dot(0).picture()[0])),
                           beside(id, "newLevelEffect").active() ? "*" : "");
        }
        return text;
    }
    static int lastLevel() { return ModelLevel_ReadDatas::Alldata->getLevelLength(); }
    void takeGift() {
        // Stops the test if another screen is on top, since the tap would then prove nothing.
        REQUIRE(top() == LevelRewardUI::Name);
        tap("btnCollect");
        seconds(3);
    }
};
struct GiftPack : ModelLevel_BigGiftsInterface {
    // A reference to the connector's log, so pack and story are noted in one string in the order
    // they come.
    std::string& asked;
    explicit GiftPack(std::string& asked) : asked(asked) {}
    bool ShowEnterChooseLevelBigGifts(bool) override {
        asked += "pack ";
        return true;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Map, "after a win the map looks as it was left; then the path lights up, the next level opens, and the story comes") {
    reach(4);
    open();
    // Level 4 is the furthest: it glows, the red path leads to it, the paths behind are yellow and
    // those ahead blue.
    CHECK(trail(6) == "rY rY rR rB* bB bB ");
    win(4);
    // The first opening has already asked for a story.
    game.asked.clear();
    open(0.1);
    // At 0.1 seconds stones and paths are still the old ones, but the glow is gone. By 0.4 the
    // paths have changed, and by 1.9 stone 5 is red and glowing.
    CHECK(trail(6) == "rY rY rR rB bB bB ");
    seconds(0.3);
    CHECK(trail(6) == "rY rY rY rR bB bB ");
    CHECK(game.asked == "");
    seconds(1.5);
    CHECK(trail(6) == "rY rY rY rR rB* bB ");
    CHECK(beside(5, "openNewLevelEffect").active());
    CHECK(game.asked == "fanfare story ");

    // Opening again asks for the story but plays no second fanfare.
    panels.HidePanel(ModelLevel_Gamelevel::Name);  // once for each win
    open(2);
    CHECK(game.asked == "fanfare story story ");
}

TEST_CASE_FIXTURE(Map, "the first story leaves a finger on the first level; the second level waits for the newcomer's gift") {
    game.hasStory = true;
    open();
    CHECK(beside(1, "finger").active());
    CHECK(map().showFingerInLevelDesc);
    back();
    // No "back " was added, so the back key did nothing.
    CHECK(game.asked == "story ");  // no way out of a story

    win(1);
    open(2);
    CHECK(game.asked == "story story ");
    CHECK(!beside(2, "finger").active());
    // The finger was held back when the map opened. This call asks for it, and it is there once
    // the story has ended.
    map().AddLittleFingerAfterFreshManGift();
    map().isInStory = false;
    CHECK(beside(2, "finger").active());
    tap("level2");
    CHECK(!beside(2, "finger").active());
    CHECK(top() == "GameLevelDescPanel");
    CHECK(map().curSelectLevelId == 2);

    GameLevelDescUI::Show(LevelId(1));
    CHECK(!GameLevelDescUI::instance->node().below("hit")->active());  // he has won it already
}

// Its story is told once, and may be cut short by starting the level or closing the game.
TEST_CASE_FIXTURE(Map, "the newcomer's gift comes with each visit to the map until it is taken") {
    // Undoes what the fixture saved, so the gift is due again.
    PlayerUtils::Save(UIBigGiftsManager::FRESH_MAN_KEY, 0);
    UIBigGiftsManager::current().NeedShowBigGifts = false;  // no offer follows it
    open(2);
    CHECK(top() == ModelLevel_Gamelevel::Name);  // the first level comes before it
    // The finger is expected for level 2 alone; 25 tries the gift on a map that opens in a later
    // chapter.
    for (const int furthest : {2, 3, 25}) {
        CAPTURE(furthest);
        // Taking the gift in the round before has used it up, so it is made due once more.
        PlayerUtils::Save(UIBigGiftsManager::FRESH_MAN_KEY, 0);
        panels.HidePanel(ModelLevel_Gamelevel::Name, true);
        reach(furthest);
        give(ItemID::Coin, 0);
        game.starsToFly = 3;
        open(4);
        REQUIRE(top() == UIBigGiftCome::Name);
        CHECK(game.starsToFly == 3);  // nobody would see them below the gift
        // Closed without taking it, so the next opening has to bring it again.
        panels.HidePanel(UIBigGiftCome::Name, true);
        open(2);
        tap("btnBottomToCenter");
        seconds(1);
        tap("btnGet");
        seconds(4);
        CHECK(owned(ItemID::Coin) == 500);
        // The three stars were held back while the gift covered the map and have flown after it
        // was taken.
        CHECK(game.starsToFly == 0);
        CHECK(beside(furthest, "finger").active() == (furthest == 2));
        open(2);
        CHECK(top() == ModelLevel_Gamelevel::Name);
    }
}

TEST_CASE_FIXTURE(Map, "who wins two gifts before he sees the first gets both") {
    reach(2);
    open();
    // Both levels have gifts, and the map stays closed between the wins, so two are waiting when
    // it opens.
    win(2);
    win(3);
    open(2);
    takeGift();
    REQUIRE(top() == LevelRewardUI::Name);
    takeGift();
    CHECK(top() == ModelLevel_Gamelevel::Name);
    CHECK(ModelLevel_ReadDatas::current().waitingGifts.empty());
}

TEST_CASE_FIXTURE(Map, "a promised weapon leads to its page, also when the player has it already") {
    reach(2);
    open();
    give(1100, 1);
    win(2);
    open(2);
    REQUIRE(top() == LevelRewardUI::Name);
    takeGift();
    // The sword was owned before, and the gift does not make it two.
    CHECK(owned(1100) == 1);
}

TEST_CASE_FIXTURE(Map, "a level's gift comes first, and in place of story and gift pack") {
    struct Case {
        std::string what;
        int level, browsed, chapter;
        const char* asked;
    };
    // The levels must rise from case to case, because reach cannot go back. The win of level 20
    // moves the map on to chapter 2, and the last level has nothing to open and so no fanfare.
    const Case cases[] = {
        {"within a chapter", 3, 0, 1, "fanfare "},
        {"another chapter was looked at last", 10, 1, 1, "fanfare "},
        {"the last of a chapter", 20, 0, 2, "fanfare "},
        {"the last of all, which opens no other", lastLevel(), 0, 3, ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        reach(c.level);
        open(3);
        // Leaves the map in the next chapter, from which the win of level 10 must bring it back to
        // chapter 1.
        if (c.browsed)
            map().OnClickNextChapter();
        map().RegisterInf(std::make_unique<GiftPack>(game.asked));
        win(c.level);
        game.asked.clear();
        open(2);
        // Nothing may be asked while the gift is on show. Taking it brings the fanfare, and
        // neither story nor pack follows.
        CHECK(game.asked == "");
        REQUIRE(LevelResult::giftWaits(LevelId(c.level)));
        takeGift();
        CHECK(!LevelResult::giftWaits(LevelId(c.level)));
        CHECK(game.asked == c.asked);
        CHECK(chapter() == c.chapter);
        CHECK(!map().spCoverForLevelRewardUI->active());
    }
    open();
    // The last case left the log empty, so both words come from this opening, which has no gift to
    // show.
    CHECK(game.asked == "story pack ");
}

TEST_CASE_FIXTURE(Map, "an arrival that another screen breaks off goes on when the map is back") {
    reach(4);
    open();
    win(4);
    // Stops within the arrival, after the map has appeared and before level 5 is open.
    open(0.35);
    map().SetSelfValid(false);
    seconds(2);
    map().SetSelfValid(true);
    seconds(2);
    CHECK(trail(5) == "rY rY rY rR rB* ");
}

TEST_CASE_FIXTURE(Map, "a closed level shows its gift, or else what it will ask") {
    open();
    tap("level3");
    CHECK(top() == LevelRewardUI::Name);
    seconds(8);
    // The gift is only shown: even after 8 seconds the player has received nothing.
    CHECK(owned(ItemID::Shield) == 0);
    tap("level4");
    CHECK(top() == "GameLevelDescPanel");
}

TEST_CASE_FIXTURE(Map, "a level that asks for more stars wears a lock until it is bought") {
    reach(6);
    // reach has added stars for its wins. They are taken away again, so that the level's 12 are
    // really missing.
    ModelLevel_Interface::AddStars(-ModelLevel_Interface::GetGameStars());
    const LittleLevelData& level = *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(6));
    level.SaveState(LockState::Lock);
    open();
    CHECK(text("starsAsked") == "12");
    give(ItemID::Diamond, LevelStart::UNLOCK_PRICE);
    LevelStart::unlock(level);
    // The lock goes while the map is open, without a new opening.
    CHECK(text("starsAsked") == "");
}

TEST_CASE_FIXTURE(Map, "chapters: where the map opens, and which arrows it has") {
    struct Case {
        int furthest, chapter;
        bool last, next;
    };
    // At levels 20 and 40 the next arrow is there, at 25 it is not: it takes the end of a chapter.
    // The first chapter has no arrow back, the third none forward.
    for (const Case& c : {Case{1, 1, false, false}, {20, 1, false, true}, {25, 2, true, false}, {40, 2, true, true}, {lastLevel(), 3, true, false}}) {
        CAPTURE(c.furthest);
        panels.HidePanel(ModelLevel_Gamelevel::Name, true);
        reach(c.furthest);
        open();
        CHECK(chapter() == c.chapter);
        CHECK(part("btnLastChapter").active() == c.last);
        CHECK(part("btnNextChapter").active() == c.next);
    }
    tap("btnLastChapter");
    CHECK(text("chapterLabel") == "铁城冰港");
    CHECK(part("btnNextChapter").active());
}

TEST_CASE_FIXTURE(Map, "who scrolls to a chapter's end may look into the next, but not while the map glides") {
    open();
    map().node().component<MapChapter>()->ResetLevelShowPosition(LevelId(20));
    // The map is still gliding to level 20 here, so the tap must be ignored. Two seconds later the
    // same tap works.
    seconds(0.6);
    tap("btnNextChapter");
    CHECK(chapter() == 1);
    seconds(2);
    tap("btnNextChapter");
    CHECK(chapter() == 2);
}

TEST_CASE_FIXTURE(Map, "a window that was taller for a while leaves the land where the player had it") {
    // The comma runs open first, so the position is read from a map that is already there.
    const Vec3 atTheStart = (open(), part("land").localPosition());
    const auto widen = [&] {
        screen.resize(720, 2000);
        frames();
        const Vec3 pulled = part("land").localPosition();
        screen.resize(720, 1280);
        frames();
        return pulled;
    };
    // The taller window must really move the land, or the check after it would hold without
    // proving anything.
    CHECK(widen() != atTheStart);
    CHECK(part("land").localPosition() == atTheStart);
    // The same again from a place the player chose, to show that the land does not simply return
    // to its start.
    drag({0, 100}, {0, 0});
    const Vec3 scrolled = part("land").localPosition();
    REQUIRE(scrolled != atTheStart);
    widen();
    CHECK(part("land").localPosition() == scrolled);
}

TEST_CASE_FIXTURE(Map, "it makes way only for a screen that opens") {
    open();
    // Training has no layout yet, so the tap opens nothing and the map has to stay. With the
    // layout added below, the same button hides it.
    tap("btnTrain");
    CHECK(map().node().shown());
    layout("Training", "<node name='Training'> <PanelRoot/> </node>");
    tap("btnEnchant");
    CHECK(!map().isFromLevelToWeaponUI);
    tap("btnTrain");
    CHECK(!map().node().shown());
}

// It once stood at the screen's lower edge, because only the map's opening slid it in.
TEST_CASE_FIXTURE(Map, "the tree's button takes its place, also when the server switches it on later") {
    ServerData server;
    server.change(R"({"isChristmasBtnShow":0})");
    open(2);
    CHECK(!part("tree").shown());
    server.change(R"({"isChristmasBtnShow":1})");
    map().node().component<MapButtons>()->showTreeButton(true);  // the seven days' page is closed
    seconds(1);
    REQUIRE(part("tree").shown());
    const float later = part("tree").localPosition().x;
    panels.HidePanel(ModelLevel_Gamelevel::Name);
    open(2);
    // Switched on late or there from the start, the button must end at the same x.
    CHECK(later == part("tree").localPosition().x);
}

TEST_CASE_FIXTURE(Map, "red points follow what the player gets") {
    open();
    CHECK(!part("btnTrain").child("badge")->active());
    game.toTrain = 2;
    // A changed number of upgrades is not announced by itself; the new coin makes the map count
    // again.
    ItemManager::instance->AddItem(ItemID::Coin, 1);
    frames();
    CHECK(text("count") == "2");
}

TEST_CASE_FIXTURE(Map, "the countdown to the next point of energy") {
    give(ItemID::Physical, 100);
    open(0);
    CHECK(text("EnargyCountDownLabel") == "已满");
    // 100 − 6 = 94, and a point takes 5 minutes. After 17 minutes three have come, which makes 97,
    // and the fourth is 2 minutes on its way, so 3 remain. The half second less leaves room for
    // the frames that run before the check.
    ItemManager::instance->UseItem(ItemID::Physical, 6);
    frames();
    CHECK(text("EnargyCountDownLabel") == "05:00");
    panels.HidePanel(ModelLevel_Gamelevel::Name);
    clock.pass(17 * 60 - 0.5);
    frames();
    open(0);
    CHECK(text("EnargyCountDownLabel") == "03:00");
    CHECK(text("amount") == "x97");
}

TEST_CASE("a dotted line turns towards its end") {
    struct Case {
        Vec2 end;
        float angle;
    };
    // The first six follow the direction of the end minus 180 degrees: (10, 10) lies at 45, which
    // gives −135, and (−10, −10) at −135, which gives −315, the same turn as 45.
    for (const Case& c :
         {Case{{10, 0}, -180}, {{10, 10}, -135}, {{0, 10}, -90}, {{-10, 10}, -45}, {{-10, -10}, 45}, {{10, -10}, 135}, {{-10, 0}, -90}})
        CHECK(TextingLevel::GetAngle({}, c.end) == doctest::Approx(c.angle));
}

TEST_CASE_FIXTURE(MapScreenFixture, "the stars of the last win fly to the training button once") {
    game.starsToFly = 2;
    // At 3.6 seconds the hint is still up. Two stars are on show and the third is not, as two were
    // asked for.
    open(3.6);
    CHECK(part("flight").child("star2")->active());
    CHECK(!part("flight").child("star3")->active());
    CHECK(part("trainAddStarHintLabel").active());
    // The stars were used up by the first opening, so at the same moment of the second there is
    // neither hint nor flying star.
    open(3.6);
    CHECK(!part("trainAddStarHintLabel").active());
    CHECK(!part("flight").child("flying_star"));
}
TEST_CASE_FIXTURE(MapScreenFixture, "the note about new modes comes after the last lesson, and only once") {
    open();
    // The third round stays at level 5, where reach does nothing, and so shows that the note is
    // not repeated.
    for (const auto& [level, told] : {std::pair(4, false), {5, true}, {5, false}}) {
        CAPTURE(level);
        reach(level);
        // Puts away a note from the round before, so that a visible one comes from the check that
        // follows.
        map().hideNote(true);
        map().checkEndlessStatue();
        CHECK(map().node().child("bottom/rlContent")->active() == told);
    }
    CHECK(ModelLevel_Gamelevel::hasNoticeForLevel(5));
}
