#include "game/older/run/UIGameRun.h"
#include "engine/scene/Description.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIPanelNames.h"
#include "game/ui/UIManager.h"

Ref<UIGameRun> UIGameRun::instance;

void UIGameRun::make() {
    if (!instance)
        UIManager::instance->ShowPanel(UIPanelNames::GameRunPanel);
}
void UIGameRun::created() {
    instance = this;
    UIManager::instance->HidePanel(UIPanelNames::GameRunPanel);
}

void UIGameRun::SetToolsVisible(bool visible) {
    using enum UICurrencyType;
    for (const UICurrencyType tool : {Tools1_Protect, Tools3_DoubleAttack, Tools4_HpRecovery, Tools5_YijiBisha})
        NimUIInterface::instance->setToolsIndex(tool, -1);
    isToolsShow = visible;
}

void UIGameRun::describe(Description<UIGameRun>& d) { FIELDS(d, scaleTime); }
