#include "game/boot/ThreeLanes.h"
#include "engine/app/Scenes.h"
#include "engine/scene/Templates.h"
#include "game/boot/bridges/OnNoNetCallback.h"
#include "game/sdk/TarnellManager.h"
#include "game/title/LoadingGame.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"

ThreeLanes::ThreeLanes() {
    PendingRewards::collectAll();
    Templates::current().copy("world/boot", Scenes::current().kept());
    TarnellManager::RegisterUIInf(new OnNoNetCallback);
    LoadingGame::open()->onConsent = GameTranslate::openFirstMenu;
}
void ThreeLanes::skipStart() {
    for (const char* panel : {LoadingGame::Name, SelectModePanel::Name})
        if (UIManager::instance->IsShown(panel))
            UIManager::instance->HidePanel(panel, true);
}
