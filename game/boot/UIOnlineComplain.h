#pragma once
#include "engine/scene/Component.h"

// Asks a player who is unhappy whether to open the customer service. UIOnlineComplain::Show()
class UIOnlineComplain : public Component {
public:
    static constexpr const char* Name = "UIOnlineComplain";
    static void Show();
    void OnComplainClick();
    void OnClose();
    static void describe(Description<UIOnlineComplain>& d);
};
