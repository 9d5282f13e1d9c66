#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// Offers to switch the mobile network on. The callback is called once: with true when the network has come, with
// false when the player closes the prompt.
class UINetworkingTwoYears : public GameScreen<UINetworkingTwoYears> {
public:
    static constexpr const char* Name = "Online_Networking_Panel";

    static void Show(CallBack_Void_B callback);
    void init(CallBack_Void_B callback) { m_callback = std::move(callback); }
    void OnClickOpenNet();
    void OnClose() override { answer(false); }
    static void describe(Description<UINetworkingTwoYears>& d);

private:
    void checkNetwork();
    void answer(bool online);

    CallBack_Void_B m_callback;
};
