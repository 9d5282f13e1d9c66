#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// The shop.
class ShopUI : public GameScreen<ShopUI> {
public:
    static constexpr const char* Name = "StoreUI";

    static void Show(const std::string& /*formName*/ = {}, int depth = -1, const CallBack_Void& /*onBackEvt*/ = {}) { open(Depth::orOnTop(depth)); }
    static void describe(Description<ShopUI>& d);
};
