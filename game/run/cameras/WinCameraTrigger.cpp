#include "game/run/cameras/WinCameraTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Scoll.h"

void WinCameraTrigger::volumeEntered(Volume&) {
    Scoll::self->isGameTouchClosed = true;
    smoothfollow::self->ShowWinCamera();
}
void WinCameraTrigger::describe(Description<WinCameraTrigger>& d) { d.plain(); }
