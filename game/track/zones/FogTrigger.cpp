#include "game/track/zones/FogTrigger.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/cameras/smoothfollow.h"

void FogTrigger::volumeEntered(Volume&) {
    smoothfollow& rig = *smoothfollow::self;
    const bool foggy = Hero::self->isFogMode = fogType == FogType::ENTER;
    if (foggy)
        rig.curFogEnd = rig.curAttribute().fogEnd;
    rig.startCamera->clear = foggy ? Camera::Clear::Colour : Camera::Clear::Sky;
}
void FogTrigger::describe(Description<FogTrigger>& d) { FIELDS(d, fogType); }
