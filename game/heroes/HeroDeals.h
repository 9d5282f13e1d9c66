#pragma once
#include "game/core/Ids.h"
#include "game/core/Purchase.h"

// What the hero screen sells. Each deal pays through the one purchase rule, tops up a player who is short, and
// changes the hero's item. A deal that makes no sense for the hero as he is spends nothing and answers NoGoods.
// With `force`, a price in money counts as already paid.
struct HeroDeals {
    static constexpr int WOKEN = 6;  // the level that a super wake leads to

    static HeroId currentHero();                                     // of the run while one is on, else the one selected in the menus
    static Row<PayConfigItem> priceOfLevel(HeroId hero, int level);  // that of level 1 is the price of the hero himself
    static Row<PayConfigItem> priceOfSuperWake(HeroId hero);
    static Row<PayConfigItem> priceOfTopLevel(HeroId hero);

    static bool hasAllElements();  // those of all heroes but the last; the fifth hero then comes for nothing

    static Sale unlock(HeroId hero, bool force);
    static Sale upgrade(HeroId hero, bool force);
    static Sale superWake(HeroId hero, bool force);
    static Sale raiseToTop(HeroId hero, bool force);
    static void grant(HeroId hero);  // without a price: he is owned, at his starting level
    static void grantFirst();        // the first hero is everybody's
};
