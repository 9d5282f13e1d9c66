#include "game/boot/bridges/ActivitysInterface.h"
#include "engine/scene/Description.h"
#include "game/activities/channel/ActivityButtonsMain.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/core/PlayerUtils.h"
#include "game/title/SelectModePanel.h"

static constexpr const char* LOGGED_IN = "HasLogin";  // saved

void ActivitysInterface::created() { PlayerUtils::Save(LOGGED_IN, 0); }
void ActivitysInterface::LoginPlrSuccess() {
    PlayerUtils::Save(LOGGED_IN, 1);
    if (ActivityButtonsMain::instance)
        ActivityButtonsMain::instance->RefreshButtons();
}
void ActivitysInterface::GoLuckyPanel() { UIChannelActivityMainPanel::Show(true); }
void ActivitysInterface::PimletGoClassicMode() {
    if (SelectModePanel::isOpen())
        SelectModePanel::instance->OnClickClassicMode();
}

void ActivitysInterface::describe(Description<ActivitysInterface>& d) { MESSAGES(d, PimletGoClassicMode, GoLuckyPanel, LoginPlrSuccess); }
