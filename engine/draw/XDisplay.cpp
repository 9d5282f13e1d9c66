#include "engine/draw/XDisplay.h"
#include <SDL.h>
#include <SDL_syswm.h>

Display* xDisplay() {
    SDL_SysWMinfo system;
    SDL_VERSION(&system.version);
    const bool known = SDL_GetWindowWMInfo(SDL_GL_GetCurrentWindow(), &system) && system.subsystem == SDL_SYSWM_X11;
    return known ? system.info.x11.display : nullptr;
}
void callAfterXlib(int (*function)(Display*)) {
    if (Display* display = xDisplay())
        XSetAfterFunction(display, function);
}
