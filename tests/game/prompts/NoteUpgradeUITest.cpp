#include "engine/scene/Description.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/UpgradeDetour.h"
#include "tests/game/run_screens/FallFixture.h"
#include <doctest/doctest.h>

using enum NoteUIType;
static constexpr int HERO = 100, PET = 31, SWORD = 1100, BETTER_SWORD = 1101, BEST_SWORD = 1110;

static const UpgradePage& page() { return NoteUpgradeUI::instace->shownPage(); }

TEST_CASE_FIXTURE(FallFixture, "each page offers what is left to do") {
    struct Case {
        std::string what;
        NoteUIType type;
        int item, level;
        std::string right, counter;
    };
    const Case cases[] = {
        {"a hero with one level to go", Role, HERO, 9, "升 级", "1"},
        {"one who is woken next", Role, HERO, 5, "觉 醒", "5"},
        {"against the holiday boss", NewYearActivity, HERO, 7, "战力升级", ""},
        {"there at the top", NewYearActivity, HERO, 10, "", ""},
        {"a hero at the top", Role, HERO, 10, "", ""},
        {"a weapon", Weapon, SWORD, 2, "强 化", "3"},
        {"a weapon at its top", Weapon, SWORD, 5, "进 化", ""},
        {"a pet", NoteUIType::Pet, PET, 4, "升 级", "6"},
        {"a pet at the top", NoteUIType::Pet, PET, 10, "", ""},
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

TEST_CASE_FIXTURE(FallFixture, "a hero, a weapon and a pet can be raised to the top on the spot, for what the tag says") {
    settings.set("payments=refuse");
    give(ItemID::Coin, 5'000'000);
    give(ItemID::Diamond, 5000);
    const auto raise = [&](NoteUIType type, int item) {
        prompt(type, item);
        for (int taps = 0; seen("button2"); ++taps) {
            REQUIRE(taps < 400);
            const int before = owned(ItemID::Coin) + owned(ItemID::Diamond), price = std::stoi(text("labPrice"));
            NoteUpgradeUI::instace->OnRight();
            REQUIRE(before - owned(ItemID::Coin) - owned(ItemID::Diamond) == price);
        }
        const NoticeType last = page().mNotice.type();
        back();
        return last;
    };
    CHECK(raise(Role, HERO) == NoticeType::Role_Max_Common);
    CHECK(level(HERO) == 10);
    CHECK(raise(Weapon, SWORD) == NoticeType::Weapon_Max_Common);
    CHECK(level(BEST_SWORD) == 5);
    CHECK(raise(NoteUIType::Pet, PET) == NoticeType::PET_MAX_Common);
    CHECK(level(PET) == 10);
    CHECK(PetManager::IsPetActivated(PetId(PET)));
}

TEST_CASE_FIXTURE(FallFixture, "who can't pay gets nothing, and can go on") {
    settings.set("payments=refuse");
    give(ItemID::Coin, 39);
    give(ItemID::Diamond, 9);
    int starts = 0;
    for (const auto& [type, item] : {std::pair{Role, HERO}, {Weapon, SWORD}, {NoteUIType::Pet, PET}, {SchoolBus, -1}}) {
        const std::string before = ItemManager::instance->GetItemDataString();
        prompt(type, item, ShowReason::Game_Level, [&] { ++starts; });
        tap("button2");
        CHECK(ItemManager::instance->GetItemDataString() == before);
        tap("button1");
        CHECK(!NoteUpgradeUI::instace);
    }
    CHECK(starts == 4);
}

TEST_CASE_FIXTURE(FallFixture, "the bus is armoured once, and its page alone gives way to another request") {
    give(ItemID::Diamond, 200);
    prompt(SchoolBus);
    NoteUpgradeUI::instace->OnRight();
    NoteUpgradeUI::instace->OnRight();
    CHECK(owned(ItemID::Diamond) == 130);
    CHECK(GameDataManager::getValf(G_DataType::Car_Blood) == 700);
    CHECK(!seen("button2"));
    prompt(Role, HERO);
    prompt(Weapon, SWORD);
    CHECK(page().curNoteType == Role);
}

TEST_CASE_FIXTURE(FallFixture, "with nothing left to improve, the hero or his pet stands there") {
    ownAll();
    int pets = 0;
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
    tap("button2");
    CHECK(closed == 1);
    prompt(Skill, SWORD, ShowReason::Show_Skill);
    CHECK(!seen("button1"));
    tap("button2");
    CHECK(text("button1") == "一键进化");
    tap("button1");
    CHECK(level(SWORD) == 5);
    CHECK(owned(BETTER_SWORD) == 1);
    CHECK(page().curNoteId == BETTER_SWORD);
}

TEST_CASE_FIXTURE(FallFixture, "a prompt that holds the run lets it go on, also one without a close button") {
    NoteUpgradeUI::Show(Role, HERO, false, nullptr, ShowReason::GamePause);
    seconds(0.5);
    back();
    CHECK(paused());
    tap("button1");
    CHECK(!paused());
    CHECK(top() == "GameRunUI");
}

struct StandInHeroScreen : Component {
    UpgradeDetour detour;
    void OnDetour(const UpgradeDetour& given) { detour = given; }
    void OnClose() {
        UIManager::instance->HidePanel(node().name);
        detour.onBack();
    }
    static void describe(Description<StandInHeroScreen>& d) {
        d.message("OnDetour", &StandInHeroScreen::OnDetour).message("OnClose", &StandInHeroScreen::OnClose);
    }
};
TEST_CASE_FIXTURE(FallFixture, "where the hero has a screen, the prompt leads there and is back as it was") {
    layout("RolePropertyPanel", "<node><PanelRoot/><StandInHeroScreen/></node>");
    give(ItemID::Diamond, 10);
    fall();
    tap("button2");
    CHECK(shown() == "RolePropertyPanel");
    CHECK(panels.GetTopPanel()->component<StandInHeroScreen>()->detour.forced);
    CHECK(level(HERO) == 1);
    back();
    seconds(0.5);
    CHECK(shown() == "GameRunUI NoteUpgradeUI");
    tap("button1");  // the guide has moved on to it
    CHECK(game.revivals == 1);
}
