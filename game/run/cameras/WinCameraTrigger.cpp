#include "game/run/cameras/WinCameraTrigger.h"
#include "game/run/Scoll.h"
#include "game/run/cameras/smoothfollow.h"
#include "engine/scene/Description.h"

void WinCameraTrigger::volumeEntered(Volume&) {
    Scoll::self->isGameTouchClosed = true;
    smoothfollow::self->ShowWinCamera();
}
void WinCameraTrigger::describe(Description<WinCameraTrigger>& d) { d.plain(); }
