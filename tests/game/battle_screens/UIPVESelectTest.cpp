#include "game/battle_screens/UIPVESelect.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScrollView.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayConfigItem.h"
#include "game/heroes/RoleDownloadUI.h"
#include "tests/game/heroes/Bundles.h"
#include "tests/game/heroes/ModelServer.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>
#include <unistd.h>

namespace {
constexpr int KNIGHT = 100, NINJA = 101, WITCH = 102, PANDA = 104, DRAGON = 31, FOX = 32, FRAGMENT = 1040;

// Each figure adds its item's number to the fight value, so the total tells who is in the team.
struct Lobby : ShopFixture, UI_Game_Interface {
    Lobby() {
        NimUIInterface::RegisterGameInterface(*this);
        give(KNIGHT, 1);
        lead(KNIGHT, -1);
        BattleSetup::setTaught(true);
    }
    float GetFightById(HeroId hero, PetId pet) override { return float(max(hero.value, 0) + max(pet.value, 0)); }
    void lead(int hero, int pet) {
        GameDataManager::setVal(G_DataType::Role_Id, hero);
        GameDataManager::setVal(G_DataType::Pet_ID, pet);
    }
    void visit() {
        Bundles::installAll(folder.path);
        UIPVESelect::Show();
    }
    std::string onGpu(const char* card, const char* label) {
        const Node& lobby = UIPVESelect::instance->node();
        const Node& list = *lobby.below(lobby.below("PanelHero")->active() ? "heroCards" : "petCards");
        return list.child(card)->below(label)->component<Label>()->text();
    }
    int total() { return int(UIPVESelect::s_fighting()); }
};
}  // namespace

TEST_CASE_FIXTURE(Lobby, "the guide lends a hero and a pet, who are gone at the next visit") {
    struct Case {
        int main, lent;
        const char *card, *other;
    };
    for (const Case& c : {Case{KNIGHT, PANDA, "row3", "row2"}, Case{PANDA, NINJA, "row0", "row1"}}) {
        CAPTURE(c.main);
        BattleSetup::setTaught(false);
        lead(c.main, -1);
        purse(100'000, 1000);
        visit();
        press("HeroInfo");
        press(c.other);
        CHECK(total() == c.main);
        CHECK(onGpu(c.card, "labelPrice") == "免费");
        press(c.card);
        press("PetInfo");
        press("row0");
        press("row1");
        CHECK(total() == c.main + c.lent + FOX);
        CHECK(owned(c.lent) + owned(FOX) + owned(DRAGON) == 0);
        CHECK(owned(ItemID::Diamond) == 1000);

        BattleSetup::setTaught(true);
        visit();
        CHECK(total() == c.main);
        CHECK(text("labName") == "助战角色");
    }
}

// It used to scroll on beyond the last card.
TEST_CASE_FIXTURE(Lobby, "the guide's list shows the whole card of the lent hero, and no gap") {
    for (const int main : {KNIGHT, PANDA}) {
        CAPTURE(main);
        BattleSetup::setTaught(false);
        lead(main, -1);
        visit();
        press("HeroInfo");
        seconds(2);
        const Node& list = *UIPVESelect::instance->node().below("heroCards");
        const ScrollView& view = *list.componentAbove<ScrollView>();
        const Area window = view.window();
        CHECK(view.content().low.x < window.low.x + 1);
        CHECK(view.content().high.x > window.high.x - 1);
        const float card = list.localPosition().x + list.child(main == PANDA ? "row0" : "row3")->localPosition().x;
        CHECK(card - 100 > window.low.x);
        CHECK(card + 100 < window.high.x);
    }
}

TEST_CASE_FIXTURE(Lobby, "a team that has become stronger since the last visit sees by how much") {
    const auto growth = [] { return UIPVESelect::instance->node().below("growth"); };
    visit();
    CHECK_FALSE(growth()->active());
    lead(PANDA, -1);
    visit();
    CHECK(growth()->active());
    CHECK(text("growthValue") == "+4");
    seconds(3);
    lead(KNIGHT, -1);
    visit();
    CHECK_FALSE(growth()->active());
}

TEST_CASE_FIXTURE(Lobby, "the main hero can't assist himself, but the main pet can") {
    give(NINJA, 1);
    give(DRAGON, 1);
    lead(NINJA, DRAGON);
    visit();
    press("HeroInfo");
    CHECK(onGpu("row0", "labelState") == "已出战");
    press("row0");
    press("PetInfo");
    press("row0");
    CHECK(total() == NINJA + 2 * DRAGON);
}

TEST_CASE("buying on a card") {
    struct Case {
        const char* what;
        int item;
        const char *price, *payments;
        int diamonds, fragments;
        bool bought, joins;
        int diamondsLeft;
    };
    const char *DIAMONDS = "<priceInDiamond>100</priceInDiamond><priceInLess>30</priceInLess>", *MONEY = "<priceInMoney>6</priceInMoney>";
    const char* EITHER = "<buyInFragmentId>1040</buyInFragmentId><priceInFragment>5</priceInFragment><priceInDiamond>100</priceInDiamond>";
    const Case cases[] = {
        {"a hero for diamonds", NINJA, DIAMONDS, "refuse", 120, 0, true, false, 20},
        {"a hero after top-ups of 70", NINJA, DIAMONDS, "grant", 0, 0, true, false, 40},
        {"a hero who is too dear", NINJA, DIAMONDS, "refuse", 99, 0, false, false, 99},
        {"a hero for money joins at once", NINJA, MONEY, "grant", 0, 0, true, true, 0},
        {"a hero without a price", NINJA, "", "grant", 0, 0, false, false, 0},
        {"a pet takes fragments first", DRAGON, EITHER, "refuse", 100, 5, true, false, 100},
        {"and diamonds when they are too few", DRAGON, EITHER, "refuse", 100, 4, true, false, 0},
        {"a pet after the row's top-ups", DRAGON, DIAMONDS, "grant", 0, 0, true, false, 20},
        {"a row without a top-up ends", DRAGON, EITHER, "grant", 0, 0, false, false, 0},
        {"a pet for money joins at once", DRAGON, MONEY, "grant", 0, 0, true, true, 0},
        {"a pet that costs only fragments", DRAGON, "<buyInFragmentId>1040</buyInFragmentId><priceInFragment>5</priceInFragment>", "refuse", 0, 0,
         true, false, 0},
    };
    for (const Case& c : cases) {
        const std::string what = c.what;
        CAPTURE(what);
        Lobby lobby;
        const bool hero = c.item == NINJA;
        const int row = UIPVESelect::unlockPriceOf(hero ? PveUIPrefabType::HERO : PveUIPrefabType::PET, c.item)->id;
        lobby.table("pay_config", "PayConfigItem", {textOf("<id>{}</id>{}", row, c.price)});
        lobby.settings.set(std::string("payments=") + c.payments);
        lobby.purse(0, c.diamonds);
        lobby.give(FRAGMENT, c.fragments);
        lobby.visit();
        lobby.press(hero ? "HeroInfo" : "PetInfo");
        lobby.press("row0");
        CHECK(lobby.owned(c.item) == int(c.bought));
        CHECK(lobby.owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(lobby.total() == KNIGHT + (c.joins ? c.item : 0));
        if (!c.joins)
            CHECK(lobby.onGpu("row0", "labelState") == (c.bought ? "出战" : "助战"));
        // A model that arrives later confirms the last card, but only one that was paid for.
        UIPVESelect::instance->DownFinishToHelp();
        CHECK(lobby.total() == KNIGHT + (c.bought ? c.item : 0));
    }
}

// He was sold for up to 700 diamonds, shown and counted, and stayed away from the fight without a word.
TEST_CASE_FIXTURE(Lobby, "before he buys a helping pet, the player learns that it needs a helping hero") {
    visit();
    press("PetInfo");
    seconds(0.8);
    CHECK(tips().find("请先选择助战角色") != std::string::npos);
    give(DRAGON, 1);
    press("row0");
    CHECK(UIPVESelect::instance->node().below("PetInfo")->below("labNote")->component<Label>()->text() == "还缺助战角色");
}

TEST_CASE_FIXTURE(Lobby, "a lobby that is left open over midnight begins with the new day's first fight") {
    PVEFigterManager::setFigherCount(2);
    visit();
    CHECK(text("labFight") == "今日第3战");
    clock.pass(24 * 3600);
    frames();
    CHECK(text("labFight") == "今日第1战");
}

TEST_CASE_FIXTURE(Lobby, "a hero whose model can't be fetched stays out of the team until it has arrived") {
    settings.set("platform=test");
    settings.set("testHaveInternet=off");
    give(WITCH, 1);
    UIPVESelect::Show();
    press("HeroInfo");
    press("row1");
    seconds(0.5);
    CHECK(tips() == "网络异常，模型下载失败！;");
    CHECK(total() == KNIGHT);

    Bundles::installAll(folder.path);
    GameEventDispatcher::dispatcherEvent(RoleModelDownloadEvent(HeroId(WITCH)));
    CHECK(total() == KNIGHT + WITCH);
}

TEST_CASE_FIXTURE(Lobby, "an assisting hero is fetched from the model server and then joins the team") {
    ModelServer models;
    models.serve(ModelServer::witch());
    give(WITCH, 1);
    UIPVESelect::Show();
    press("HeroInfo");
    REQUIRE_FALSE(RoleModelManager::instance->HasRoleModel(HeroId(WITCH)));
    press("row1");
    for (int i = 0; i < 5000 && RoleDownloadUI::isOpen(); ++i) {
        usleep(1000);
        frames();
    }
    CHECK(RoleModelManager::instance->HasRoleModel(HeroId(WITCH)));
    CHECK(total() == KNIGHT + WITCH);
}
