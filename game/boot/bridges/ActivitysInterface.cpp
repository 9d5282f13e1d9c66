#include "game/boot/bridges/ActivitysInterface.h"
#include "engine/scene/Description.h"
#include "game/activities/channel/ActivityButtonsMain.h"
#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "game/activities/rules/ActivityButtonsManager.h"
#include "game/title/SelectModePanel.h"

void ActivitysInterface::created() { ActivityButtonsManager::noteLogin(false); }
void ActivitysInterface::LoginPlrSuccess() {
    ActivityButtonsManager::noteLogin(true);
    if (ActivityButtonsMain::instance)
        ActivityButtonsMain::instance->RefreshButtons();
}
void ActivitysInterface::GoLuckyPanel() { UIChannelActivityMainPanel::Show(true); }
void ActivitysInterface::PimletGoClassicMode() {
    if (SelectModePanel::isOpen())
        SelectModePanel::instance->OnClickClassicMode();
}

void ActivitysInterface::describe(Description<ActivitysInterface>& d) { MESSAGES(d, PimletGoClassicMode, GoLuckyPanel, LoginPlrSuccess); }
