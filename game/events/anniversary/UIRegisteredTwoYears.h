#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

class InputField;

// Registers the nickname for the anniversary competition, and proposes one. The callback is called once: with
// true when the service has accepted a name.
class UIRegisteredTwoYears : public GameScreen<UIRegisteredTwoYears> {
public:
    static constexpr const char* Name = "Online_registered_Panel";

    static void Show(CallBack_Void_B callback);
    void init(CallBack_Void_B callback);
    void OnClickRandom();
    void OnClickSure();
    void OnClose() override;
    static void describe(Description<UIRegisteredTwoYears>& d);

private:
    void onNetwork(bool online);
    void onNameChecked(bool accepted);

    Ref<InputField> m_input;
    CallBack_Void_B m_callback;
    std::string sent;  // the player may type on while the service checks it
};
