#include "engine/draw/XlibCalls.h"
#include <SDL.h>
#include <SDL_syswm.h>

void callAfterXlib(int (*function)(Display*)) {
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    if (SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &system) && system.subsystem == SDL_SYSWM_X11)
        XSetAfterFunction(system.info.x11.display, function);
}
