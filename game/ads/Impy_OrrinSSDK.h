#pragma once
#include "game/ads/publishing/SDKCallback.h"

// The game's side of the publishing SDK. Mail, gifts and pages come through TarnellSDK, so what this SDK reports of
// them is only logged, and it gets no data of the player.
class Impy_OrrinSSDK : public DefaultSDKCallback {
public:
    void OnMailCountChanged(int count) override;
    void JumpPage(const std::string& data) override;
    int GetMaxScore() const { return 0; }
    std::string GetUserData() const { return "100_1_5,101_1_3,102_1_1,103_0_0,104_0_0"; }
};
