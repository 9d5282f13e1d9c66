#include "game/battle_screens/UIPVEFightAccount.h"
#include "engine/widgets/Sprite.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

TEST_CASE("the puzzle after a won battle") {
    struct Case {
        std::string what, reward;
        int piecesItem, had, hero, heroHad;
        std::string board;
        int shown, left, heroThen;
    };
    const Case cases[] = {
        {"no piece: the first puzzle as it stands", "2_2000,3_1", 1053, 2, 101, 0, "pvesuipian_zq_0", 2, 2, 0},
        {"one of the first three", "2_2000,1055_1", 1055, 1, 102, 0, "pvesuipian_vqx_0", 2, 2, 0},
        {"more than three don't complete it", "1055_1", 1055, 6, 102, 0, "pvesuipian_vqx_0", 3, 7, 0},
        {"the fourth brings the hero", "1058_1", 1057, 3, 104, 0, "pvesuipian_jzrk_0", 4, 0, 1},
        {"but not a second time", "1054_1", 1053, 3, 101, 1, "pvesuipian_zq_0", 4, 0, 1},
        {"of two pieces the last counts", "1054_1,1055_1", 1055, 0, 101, 0, "pvesuipian_vqx_0", 1, 1, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        ShopFixture game;
        game.give(c.piecesItem, c.had);
        game.give(c.hero, c.heroHad);
        for (const ItemStack& won : itemStacksOf(c.reward, "test"))
            ItemManager::instance->AddItem(won.itemId, won.count);
        const int coins = game.owned(ItemID::Coin);

        UIPVEFightAccount::Show(true, c.reward);
        // Before any frame has passed, so that a kill or the back key can't come between.
        CHECK(game.owned(c.hero) == c.heroThen);
        CHECK(game.owned(c.piecesItem) == c.left);
        CHECK(game.owned(c.piecesItem + 1) == 0);

        const Node& screen = UIPVEFightAccount::instance->node();
        const Node& rewards = *screen.below("panel_ShowBox");
        game.press("btnBox");
        game.tap("btnBox");
        while (!rewards.shown())
            game.frames();
        game.tap("btnTake");
        CHECK(rewards.shown());  // whoever taps until the chest is open sees what it held
        game.press("btnTake");
        game.seconds(2);
        int pieces = 0;
        for (const Node& part : screen.below("parts")->children())
            pieces += part.shown();
        CHECK(pieces == c.shown);
        CHECK(screen.below("background")->component<Sprite>()->picture() == c.board);
        CHECK(screen.below("panel_ShowBox_Contains")->children().count() == int(itemStacksOf(c.reward, "test").size()));
        CHECK(game.owned(ItemID::Coin) == coins);
    }
}
