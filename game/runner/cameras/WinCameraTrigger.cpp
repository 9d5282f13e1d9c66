#include "game/runner/cameras/WinCameraTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/Scoll.h"
#include "game/runner/cameras/smoothfollow.h"

void WinCameraTrigger::volumeEntered(Volume&) {
    Scoll::self->isGameTouchClosed = true;
    smoothfollow::self->ShowWinCamera();
}
void WinCameraTrigger::describe(Description<WinCameraTrigger>& d) { d.plain(); }
