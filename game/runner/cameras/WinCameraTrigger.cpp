#include "game/runner/cameras/WinCameraTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/cameras/smoothfollow.h"

void WinCameraTrigger::volumeEntered(Volume&) {
    Hero::self->isGameTouchClosed = true;
    smoothfollow::self->ShowWinCamera();
}
void WinCameraTrigger::describe(Description<WinCameraTrigger>& d) { d.plain(); }
