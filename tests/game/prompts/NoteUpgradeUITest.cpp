/*
 * Takes the upgrade prompt through its pages during a run: what each offers, where its right key
 * leads, what is charged and how the run goes on afterwards. The cases set levels and belongings
 * first and then open the prompt, because its page is chosen from them. They read it by its
 * labels, drive it by button1 and button2, and look at the chosen page itself where the labels
 * don't tell enough.
 */
#include "game/core/G_DataType.h"
#include "tests/game/heroes/Bundles.h"
#include "tests/game/run_screens/FallFixture.h"
#include <doctest/doctest.h>

using enum NoteUIType;
static constexpr int HERO = 100, PET = 31, SWORD = 1100, BETTER_SWORD = 1101;

// Follows the instance unchecked, so a prompt has to be open. Closing it leaves a null pointer.
static const UpgradePage& page() { return NoteUpgradeUI::instace->shownPage(); }

TEST_CASE_FIXTURE(FallFixture, "each page offers what is left to do") {
    struct Case {
        std::string what;
        NoteUIType type;
        int item, level;
        std::string right, counter;
    };
    // The counter is the distance to the top, which is 10 for the hero, 5 for the weapon and 11
    // for the pet: a pet at level 4 has 7 to go. It is empty at the top and against the holiday
    // boss.
    const Case cases[] = {
        {"a hero with one level to go", Role, HERO, 9, "升 级", "1"},
        {"one who is woken next", Role, HERO, 5, "升 级", "5"},
        {"against the holiday boss", NewYearActivity, HERO, 7, "战力升级", ""},
        {"there at the top", NewYearActivity, HERO, 10, "", ""},
        {"a hero at the top", Role, HERO, 10, "", ""},
        {"a weapon", Weapon, SWORD, 2, "强 化", "3"},
        {"a weapon at its top", Weapon, SWORD, 5, "强 化", ""},
        {"a pet", NoteUIType::Pet, PET, 4, "升 级", "7"},
        {"a pet before its last evolution", NoteUIType::Pet, PET, 10, "升 级", "1"},
        {"a pet at the top", NoteUIType::Pet, PET, 11, "", ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        own(c.item, c.level);
        prompt(c.type, c.item);
        CHECK(text("button2") == c.right);
        CHECK(text("labUpgradeNums") == c.counter);
        CHECK(seen("labRate") == !c.right.empty());
        back();
    }
}

TEST_CASE_FIXTURE(FallFixture, "the prompt leads to the screen of what it suggests, and shows what was bought there") {
    struct Case {
        NoteUIType type;
        int item;
        std::string screen, buy;
    };
    const Case cases[] = {
        {Role, HERO, "RolePropertyPanel", "btnLevelUp"},
        {Weapon, SWORD, "WeapPropertyPanel", "btnOneKeyUpgrade"},
    };
    Bundles::installAll(folder.path);
    give(ItemID::Coin, 500'000);
    give(ItemID::Diamond, 5000);
    own(HERO, 7);
    own(SWORD, 1);
    for (const Case& c : cases) {
        CAPTURE(c.screen);
        // Compared with the level after the purchase, as one press may bring more than one level.
        const int before = level(c.item);
        prompt(c.type, c.item);
        tap("button2");
        seconds(0.6);
        CHECK(shown() == c.screen);
        tap(c.buy);
        seconds(4);
        CHECK(level(c.item) > before);
        back();
        seconds(0.6);
        // The prompt has to be waiting over the run again, not closed by the visit to the other
        // screen.
        CHECK(shown() == "GameRunUI NoteUpgradeUI");
        back();
    }
}

TEST_CASE_FIXTURE(FallFixture, "who can't pay for the bus gets nothing, and can go on") {
    settings.set("payments=refuse");
    // One diamond too few: the next case shows that the bus costs 70.
    give(ItemID::Diamond, 69);
    int starts = 0;
    prompt(SchoolBus, -1, ShowReason::Game_Level, [&] { ++starts; });
    tap("button2");
    CHECK(owned(ItemID::Car) == 0);
    CHECK(owned(ItemID::Diamond) == 69);
    tap("button1");
    CHECK(!NoteUpgradeUI::instace);
    CHECK(starts == 1);
}

TEST_CASE_FIXTURE(FallFixture, "the bus is armoured once, and its page alone gives way to another request") {
    give(ItemID::Diamond, 200);
    prompt(SchoolBus);
    // The second call must change nothing. 200 diamonds less one price of 70 are 130.
    NoteUpgradeUI::instace->OnRight();
    NoteUpgradeUI::instace->OnRight();
    CHECK(owned(ItemID::Diamond) == 130);
    CHECK(GameDataManager::getValf(G_DataType::Car_Blood) == 700);
    CHECK(!seen("button2"));
    // The hero's page may take the place of the bus, but the weapon's may not then replace the
    // hero's.
    prompt(Role, HERO);
    prompt(Weapon, SWORD);
    CHECK(page().curNoteType == Role);
}

TEST_CASE_FIXTURE(FallFixture, "with nothing left to improve, the hero or his pet stands there") {
    ownAll();
    int pets = 0;
    // The choice is random, so the share of the pet is judged over 60 draws. 6 to 34 pets pass,
    // which leaves room for chance but fails if either side hardly turns up.
    for (int i = 0; i < 60; ++i) {
        UpgradePage chosen;
        chosen.choose(NoteUIType::Random, -1, ShowReason::Game_Level);
        pets += chosen.curNoteId == PET;
        CHECK(chosen.mNotice.type() == (chosen.curNoteId == PET ? NoticeType::PET_MAX_Common : NoticeType::NORMAL_Common));
    }
    CHECK((pets > 5 && pets < 35));
}

TEST_CASE_FIXTURE(FallFixture, "a skill's page follows its weapon from locked to the next one") {
    give(ItemID::Coin, 100'000);
    give(ItemID::Diamond, 1000);
    int closed = 0;
    prompt(Skill, BETTER_SWORD, ShowReason::Show_Skill, [&] { ++closed; });
    CHECK(text("labRate") == "请先解锁前一把武器");
    // While the weapon before it is missing, this key just closes the prompt and runs the
    // callback.
    tap("button2");
    CHECK(closed == 1);
    prompt(Skill, SWORD, ShowReason::Show_Skill);
    CHECK(!seen("button1"));
    tap("button2");
    CHECK(text("button1") == "一键进化");
    // One press takes the sword to its top level 5 and brings the better one, whose page then
    // follows in the same prompt.
    tap("button1");
    CHECK(level(SWORD) == 5);
    CHECK(owned(BETTER_SWORD) == 1);
    CHECK(page().curNoteId == BETTER_SWORD);
}

TEST_CASE_FIXTURE(FallFixture, "a prompt that holds the run lets it go on, also one without a close button") {
    NoteUpgradeUI::Show(Role, HERO, false, nullptr, ShowReason::GamePause);
    seconds(0.5);
    // Going back must not get round the prompt. The run stays paused until button1 is tapped.
    back();
    CHECK(paused());
    tap("button1");
    CHECK(!paused());
    CHECK(top() == "GameRunUI");
}
