#include "game/boot/ThreeLanes.h"
#include "engine/app/Game.h"
#include "engine/scene/Description.h"
#include "game/boot/settings.h"
#include "tests/engine/TestFolder.h"
#include "tests/engine/draw/Studio.h"
#include <doctest/doctest.h>

// Takes leave as a screen does that looks something up and saves at its end.
struct Leaver : Component {
    static inline int coins;
    void removed() override {
        ItemManager::instance->AddItem(ItemID::Coin, RoleConfig::RoleCount() > 0 ? 5 : 0);
        coins = ItemManager::instance->count(ItemID::Coin);
    }
    static void describe(Description<Leaver>& d);
};
void Leaver::describe(Description<Leaver>& d) { d.plain(); }

// Once the game's state went before its scenes, and whatever saved something at the end failed.
TEST_CASE("when the program ends, what stands in its scenes can still save") {
    TestFolder folder;
    GameOptions options;
    options.folders = {"content", folder.path, folder.path};
    options.date = "2026-05-01";
    Studio::oneWindow();
    for (int coins : {5, 10}) {  // the second start finds what the first one left
        Game game(options, SETTINGS);
        ThreeLanes threeLanes;
        Node* const node = new Node("leaver");
        node->setParent(game.scenes.kept());
        node->add<Leaver>();
        game.frame(1.0 / 60);
        Leaver::coins = 0;
        game.quit();
        CHECK(ItemManager::instance->count(ItemID::Coin) == coins - 5);
    }
    CHECK(Leaver::coins == 10);
}
