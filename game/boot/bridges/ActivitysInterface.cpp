#include "game/boot/bridges/ActivitysInterface.h"
#include "engine/scene/Description.h"
#include "game/core/PlayerUtils.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"

static constexpr const char* LOGGED_IN = "HasLogin";  // saved

void ActivitysInterface::created() { PlayerUtils::Save(LOGGED_IN, 0); }
void ActivitysInterface::LoginPlrSuccess() { PlayerUtils::Save(LOGGED_IN, 1); }
void ActivitysInterface::GoLuckyPanel() { UIManager::instance->ShowPanel("UIChannelActivityMainPanel", Depth::onTop()); }
void ActivitysInterface::PimletGoClassicMode() {
    if (UIManager::instance->IsShown(SelectModePanel::Name))
        SelectModePanel::instance->OnClickClassicMode();
}

void ActivitysInterface::describe(Description<ActivitysInterface>& d) { MESSAGES(d, PimletGoClassicMode, GoLuckyPanel, LoginPlrSuccess); }
