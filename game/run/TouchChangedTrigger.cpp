#include "game/run/TouchChangedTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Player.h"

void TouchChangedTrigger::volumeEntered(Volume&) {
    const bool strikes = touchMode == TouchMode::Enter;
    hero().ChangeTouchMode(strikes);
    if (strikes)
        hero().goToMiddleLane();
    GameConfig::gameInterface->SetEffectionActive(false);
    hero().SetHeadPosition(strikes);
    smoothfollow::self->SetCameraPosition(hero().m_headTransform);
    smoothfollow::self->SetTouchMode(strikes);
}
void TouchChangedTrigger::describe(Description<TouchChangedTrigger>& d) { FIELDS(d, touchMode); }
