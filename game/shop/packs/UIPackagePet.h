#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Sells all pets.
class UIPackagePet : public GameScreen<UIPackagePet, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackagePet";

    static void Show() { open(Depth::onTop(GAP)); }
    static void describe(Description<UIPackagePet>& d);
};
