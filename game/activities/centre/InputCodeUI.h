#pragma once
#include "game/ui/GameScreen.h"

class InputField;

// Takes a gift code and hands it to the services, which grant what it brings and tell the player.
class InputCodeUI : public GameScreen<InputCodeUI> {
public:
    static constexpr const char* Name = "InputCodeView";

    void OnSure();
    void enabled() override;
    static void describe(Description<InputCodeUI>& d);

private:
    Ref<InputField> inputText;
};
