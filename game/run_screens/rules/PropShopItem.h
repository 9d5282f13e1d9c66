#pragma once
template <class T> class Description;

// A prop: a consumable that the player fires during a run. A row of the table "shop_prop_config".
struct PropShopItem {
    enum Prop { DoubleCoin = 1, DoubleAttack, Shield, OneHitKill, Firecracker };
    int id = 0;      // a Prop
    int itemId = 0;  // its count is the player's stock
    int nums = 1;    // pieces in one purchase
    int payConfigId = 0;
    float time = 10;  // seconds of one use, before bonuses
    static void describe(Description<PropShopItem>& d);
};
