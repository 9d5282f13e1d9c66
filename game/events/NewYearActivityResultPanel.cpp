#include "game/events/NewYearActivityResultPanel.h"
#include "engine/scene/Description.h"

void NewYearActivityResultPanel::Show(bool win, CallBack_Void callback) {
    if (const auto panel = open()) {
        panel->isBattleWin = win;
        panel->callfunc = callback;
    }
}

void NewYearActivityResultPanel::describe(Description<NewYearActivityResultPanel>& d) { d.plain(); }
