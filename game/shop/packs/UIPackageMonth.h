#pragma once
#include "game/sdk/DeviceServices.h"
#include "game/shop/packs/UIPackageBase.h"

// Sells the month card.
class UIPackageMonth : public GameScreen<UIPackageMonth, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageMonth";

    static bool isCardWessa() { return DeviceServices::isWessaCard(); }
    static void Show() { open(Depth::onTop(GAP)); }
    static void describe(Description<UIPackageMonth>& d);
};
