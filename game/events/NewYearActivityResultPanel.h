#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// Settles a fight with the holiday boss. The callback runs once, when the player leaves.
class NewYearActivityResultPanel : public GameScreen<NewYearActivityResultPanel> {
public:
    static constexpr const char* Name = "NewYearActivityResultPanel";
    static void Show(bool win, CallBack_Void callback);
    static void describe(Description<NewYearActivityResultPanel>& d);

private:
    bool isBattleWin = false;
    CallBack_Void callfunc;
};
