#include "engine/draw/ScreenSaver.h"
#include <SDL.h>
#include <SDL_syswm.h>
#include <X11/extensions/scrnsaver.h>

// SDL asks the desktop to stay awake, or the X server where no desktop answers. The latter it never takes back.
void allowScreenSaver(bool allowed) {
    allowed ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    if (allowed && SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &system) && system.subsystem == SDL_SYSWM_X11) {
        XScreenSaverSuspend(system.info.x11.display, False);
        XFlush(system.info.x11.display);
    }
}
