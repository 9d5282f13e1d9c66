#pragma once
#include "engine/scene/Component.h"

// Asks a player without a network to switch it on; the first time that brings coins.
class NetworkLinkPanel : public Component {
public:
    static constexpr const char* Name = "NetworkLinkPanel";
    void OnClickSureLink();
    void OnClose();
    static void describe(Description<NetworkLinkPanel>& d);
};
