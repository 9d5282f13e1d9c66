#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

enum class EQuenthHelpType;

// Offers one strengthening during the fight with the holiday boss. The callback runs once, when it closes.
class NewYearActivityHelpPanel : public GameScreen<NewYearActivityHelpPanel> {
public:
    static constexpr const char* Name = "NewYearActivityHelpPanel";
    static void Show(EQuenthHelpType kind, CallBack_Void callback);
    static void describe(Description<NewYearActivityHelpPanel>& d);

private:
    EQuenthHelpType eHelpType{};
    CallBack_Void callFunc;
};
