#pragma once
#include "game/ui/GameScreen.h"

// Asks a player who is unhappy whether to open the customer service. UIOnlineComplain::Show()
class UIOnlineComplain : public GameScreen<UIOnlineComplain> {
public:
    static constexpr const char* Name = "UIOnlineComplain";
    static void Show();
    void OnComplainClick();
    void OnCloseClick() { close(); }
    static void describe(Description<UIOnlineComplain>& d);
};
