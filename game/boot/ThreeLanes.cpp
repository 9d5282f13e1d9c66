#include "game/boot/ThreeLanes.h"
#include "engine/app/Scenes.h"
#include "engine/base/Fault.h"
#include "engine/scene/Templates.h"
#include "engine/sound/Audio.h"
#include "engine/widgets/Canvas.h"
#include "game/battle/rules/HeroPuzzle.h"
#include "game/boot/bridges/OnNoNetCallback.h"
#include "game/heroes/HeroDeals.h"
#include "game/older/OlderMenus.h"
#include "game/older/menu/ActivityPurse.h"
#include "game/older/menu/UIMainMenu.h"
#include "game/sdk/TarnellManager.h"
#include "game/title/LoadingGame.h"
#include "game/title/SelectModePanel.h"
#include "game/ui/UIManager.h"

ThreeLanes::ThreeLanes() {
    Audio::current().speech = {"talk/", "roleSound/", "roleSkill/"};
    PendingRewards::collectAll();
    HeroPuzzle::exchangeComplete();
    Templates::current().copy("world/boot", Scenes::current().kept());
    Templates::current().copy("screens/kit/sides", Canvas::current().root());
    ActivityPurse::takeBack();
    TarnellManager::RegisterUIInf(new OnNoNetCallback);
    LoadingGame::open()->onConsent = GameTranslate::openFirstMenu;
}
ThreeLanes::~ThreeLanes() {
    guarded(nullptr, UnsettledRun::atQuit);
    guarded(nullptr, OlderMenus::bankRun);
    GameCore::endScene();
}
void ThreeLanes::skipStart() {
    for (const char* panel : {LoadingGame::Name, SelectModePanel::Name, UIMainMenu::Name})
        if (UIManager::instance->IsShown(panel))
            UIManager::instance->HidePanel(panel, true);
    HeroDeals::grantFirst();  // A player's way leads through the hero screen, which does this.
}
