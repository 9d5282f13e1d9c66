#pragma once
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/shop/gifts/PackagePushManage.h"
#include "game/shop/rules/UIBigGiftsManager.h"

// What decides which offers are pushed. It is made after GameCore, and each member is reached by its own class name.
struct ShopRules {
    UIBigGiftsManager gifts;
    DoubleGiftBoxManager giftBoxes;
    PackagePushManage pushes;
};
