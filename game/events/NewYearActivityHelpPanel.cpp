#include "game/events/NewYearActivityHelpPanel.h"
#include "engine/scene/Description.h"

void NewYearActivityHelpPanel::Show(EQuenthHelpType kind, CallBack_Void callback) {
    const auto panel = open(Depth::Dialog);
    if (!panel)
        return callback();
    panel->eHelpType = kind;
    panel->callFunc = callback;
}

void NewYearActivityHelpPanel::describe(Description<NewYearActivityHelpPanel>& d) { d.plain(); }
