#pragma once
#include <string>
template <class T> class Description;

// One offer of the shop, from the table "shopConfig" ("shopConfig-vios" on iOS).
struct ShopItem {
    static constexpr const char *NORMAL = "normal", *LARGE_CHARGE = "largeCharge", *WARRIOR = "yslb", *MECH = "jjlb", *SUPER_CHEAP = "chlb";

    int id = 0;
    int itemID = 0, nums = 0;  // what a normal offer grants
    std::string name, spriteName;
    float money = 0;   // yuan
    std::string type;  // one of the kinds above; an offer of any other kind does nothing

    bool isOffered() const;  // to this player, in this edition, now
    void take() const;       // sells it, or opens its pack's screen
    static const char* broken(const ShopItem& row);
    static void describe(Description<ShopItem>& d);
};
