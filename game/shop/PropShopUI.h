#pragma once
#include "game/ui/GameScreen.h"

// Sells props during a run.
class PropShopUI : public GameScreen<PropShopUI> {
public:
    static constexpr const char* Name = "PropShopUI";

    static void Show() { open(Depth::onTop()); }
    static void describe(Description<PropShopUI>& d);
};
