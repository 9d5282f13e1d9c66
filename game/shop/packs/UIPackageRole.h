#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all heroes.
class UIPackageRole : public GameScreen<UIPackageRole, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageRole";

    static void Show() { open(Depth::onTop(GAP)); }
    static void describe(Description<UIPackageRole>& d);
};
