#include "engine/draw/ScreenSaver.h"
#include "engine/draw/XDisplay.h"
#include <SDL.h>
#include <X11/extensions/scrnsaver.h>

// SDL asks the desktop to stay awake, or the X server where no desktop answers. The latter it never takes back.
void allowScreenSaver(bool allowed) {
    allowed ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();
    if (Display* display = allowed ? xDisplay() : nullptr) {
        XScreenSaverSuspend(display, False);
        XFlush(display);
    }
}
