#pragma once
#include "game/ui/GameScreen.h"

// Asks a player without a network to switch it on; the first time that brings coins.
class NetworkLinkPanel : public GameScreen<NetworkLinkPanel> {
public:
    static constexpr const char* Name = "NetworkLinkPanel";
    void OnClickSureLink();
    void enabled() override;
    static void describe(Description<NetworkLinkPanel>& d);

private:
    Ref<Node> gift;  // the line that promises the coins
};
