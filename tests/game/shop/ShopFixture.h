#pragma once
#include "game/boot/bridges/PetInfImpl.h"
#include "game/boot/bridges/UIPetInf.h"
#include "game/boot/bridges/VIPInfImpl.h"
#include "game/sdk/ServerData.h"
#include "game/sounds/UIMusicManager2.h"
#include "tests/game/boot/MenuFixture.h"

// The menus with what the pet, shop and VIP screens ask of the rest of the game, and an empty purse.
struct ShopFixture : MenuFixture {
    PetInfImpl toScreens;
    UIPetInf upgrades;
    VIPInfImpl vipToScreens{toScreens};
    ServerData server;

    ShopFixture() {
        newNode("more sounds").add<UIMusicManager2>();
        frames();  // DataController starts
        purse(0, 0);
    }
    void purse(int coins, int diamonds) {
        give(ItemID::Coin, coins);
        give(ItemID::Diamond, diamonds);
    }
    void press(const std::string& name) {  // once the screen has come to rest
        seconds(1);
        tap(name);
        frames(2);
    }
};
