#include "game/run/TouchChangedTrigger.h"
#include "engine/scene/Description.h"
#include "game/core/AmbushEvent.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"

void TouchChangedTrigger::volumeEntered(Volume&) {
    const bool strikes = touchMode == TouchMode::Enter;
    hero().ChangeTouchMode(strikes);
    if (strikes) {
        hero().goToMiddleLane();
        GameEventDispatcher::dispatcherEvent(AmbushEvent());
    }
    GameConfig::gameInterface->SetEffectionActive(false);
    hero().SetHeadPosition(strikes);
    smoothfollow::self->SetCameraPosition(hero().m_headTransform);
    smoothfollow::self->SetTouchMode(strikes);
}
void TouchChangedTrigger::describe(Description<TouchChangedTrigger>& d) { FIELDS(d, touchMode); }
