#include "game/battle_screens/UIPVEGiftPush.h"
#include "engine/data/Json.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/events/rules/UIDataSever.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/sdk/ServiceFixture.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

namespace {
constexpr int KNIGHT = 100, NINJA = 101, WITCH = 102, PANDA = 104, PRINCESS = 105, SWORD = 1100, NEXT_SWORD = 1101, LAST_PET = 38;

struct AfterBattle : ShopFixture, UI_Game_Interface {
    int revivals = 0;

    AfterBattle() {
        NimUIInterface::RegisterGameInterface(*this);
        settings.set("payments=refuse");
        give(KNIGHT, 1);
        GameDataManager::setVal(G_DataType::Role_Id, KNIGHT);
    }
    void PVEBuyCallHelpToRelive() override { ++revivals; }
    // The player has a second hero, and each further step takes away one more reason for an offer.
    void grow(int steps) {
        give(WITCH, 1);
        ItemManager::instance->UpgradeItemTo(KNIGHT, steps > 0 ? 6 : 5);
        give(SWORD, steps < 2);
        for (int pet = ItemID::Pet1; pet <= LAST_PET; ++pet)
            give(pet, pet < LAST_PET || steps > 2);
    }
    bool tipEnds(const std::string& words) { return text("label_littleTip").ends_with(words); }
};
}  // namespace

TEST_CASE("what is offered, and what taking it does") {
    struct Case {
        int steps;
        std::string button, afterDefeat, afterWin, taken;
        bool (*granted)();
    };
    const Case cases[] = {
        {0, "立即觉醒", "立即觉醒骑士炎即可复活继续战斗！", "立即觉醒！", "已觉醒", [] { return ItemManager::instance->level(KNIGHT) == 6; }},
        {1, "一键满级", "即可复活继续战斗！", "立即满级", "已满级", [] { return ItemManager::instance->count(NEXT_SWORD) == 1; }},
        {2, "立即召唤", "立即召唤星铃即可复活继续战斗！", "立即召唤", "已拥有", [] { return ItemManager::instance->count(LAST_PET) == 1; }},
    };
    for (const Case& c : cases)
        for (const bool won : {false, true}) {
            CAPTURE(c.button);
            CAPTURE(won);
            AfterBattle game;
            game.grow(c.steps);
            UIPVEGiftPush::setFristEnterPVEResult(false);
            UIPVEGiftPush::Show(won, "");
            CHECK(game.tipEnds(won ? c.afterWin : c.afterDefeat));
            game.press("btnCallHelp");  // with an empty purse
            CHECK_FALSE(c.granted());
            CHECK(game.text("bt_label_2") == c.button);

            game.settings.set("payments=grant");
            game.purse(1'000'000, 10'000);
            game.press("btnCallHelp");
            CHECK(c.granted());
            CHECK(game.text("bt_label_2") == (won ? c.taken : "免费复活"));
            CHECK(game.revivals == 0);
            const int diamonds = game.owned(ItemID::Diamond);
            UIPVEGiftPush::instance->OnClickCallHelp();
            CHECK(game.revivals == int(!won));
            CHECK(game.owned(ItemID::Diamond) == diamonds);
        }
}

TEST_CASE_FIXTURE(AfterBattle, "with nothing left to offer, each revival costs 50 diamonds") {
    grow(3);
    purse(0, 99);
    UIPVEGiftPush::Show(false, "");
    CHECK(text("label_littleTip") == "是否花费[d8431f]50钻石[-]\n立即复活继续战斗！");
    UIPVEGiftPush::instance->OnClickCallHelp();
    CHECK(revivals == 1);
    CHECK_FALSE(UIPVEGiftPush::isOpen());

    UIPVEGiftPush::Show(false, "");
    UIPVEGiftPush::instance->OnClickCallHelp();
    CHECK(revivals == 1);
    CHECK(owned(ItemID::Diamond) == 49);
}

TEST_CASE("the first win offers a hero whom the player lacks") {
    struct Case {
        std::vector<int> owned;
        std::string tip;  // empty: no offer
    };
    const Case cases[] = {
        {{}, "召唤熊猫团助战！"}, {{PANDA, NINJA}, "召唤龙女珑助战！"}, {{PANDA, PRINCESS}, "召唤忍者岚助战！"}, {{PANDA, NINJA, PRINCESS}, ""}};
    for (const Case& c : cases) {
        CAPTURE(c.tip);
        AfterBattle game;
        for (const int hero : c.owned)
            game.give(hero, 1);
        UIPVEGiftPush::Show(false, "");  // a defeat doesn't use it up
        UIPVEGiftPush::Show(true, "");
        CHECK(game.shown() == (c.tip.empty() ? "UIGameOverTwoYears" : "UIPVEGiftPush"));
        if (!c.tip.empty())
            CHECK(game.tipEnds(c.tip));
        CHECK_FALSE(UIPVEGiftPush::isFristEnterPVEResult());
    }
}

TEST_CASE_FIXTURE(AfterBattle, "the end of a battle uploads the team's fight value beside the battle's own score") {
    GameServices services;
    AskedServices service;
    scene.templates.copy("world/services", scene.stage.root());
    frames();
    BattleSetup::setFighting(1234.9f);
    GameDataManager::setVal(G_DataType::Score_Game, 560);
    UIPVEGiftPush::Show(false, "");
    const std::size_t call = service.asked.find("addScoreT");
    REQUIRE(call != std::string::npos);
    const std::string upload = service.asked.substr(call);
    CAPTURE(upload);
    for (const char* wanted : {R"(\"score\":1234,)", R"(\"baseScore\":560,)", R"(\"totalScore\":560,)", "onGotRankDataAfterUpload"})
        CHECK(upload.find(wanted) != std::string::npos);
}
