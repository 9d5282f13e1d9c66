#include "engine/app/Input.h"
#include <SDL.h>

// How the events of the window, the mouse and the keyboard become input, and how text input is switched on.

// Letters and digits count by their place on an American keyboard: A, W, S and D lie together there, whatever is printed on
// them or the layout makes of them. The other keys mean the same on each layout, and players may have moved them.
static Key keyOf(const SDL_Keysym& key) {
    const SDL_Scancode place = key.scancode;
    const SDL_Keycode code = key.sym;
    if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z)
        return Key(int(Key::A) + (place - SDL_SCANCODE_A));
    if (place >= SDL_SCANCODE_1 && place <= SDL_SCANCODE_9)
        return Key(int(Key::Digit1) + (place - SDL_SCANCODE_1));
    if (place == SDL_SCANCODE_0)
        return Key::Digit0;
    if (code >= SDLK_KP_1 && code <= SDLK_KP_9)
        return Key(int(Key::Keypad1) + (code - SDLK_KP_1));
    switch (code) {
    case SDLK_KP_0: return Key::Keypad0;
    case SDLK_LEFT: return Key::Left;
    case SDLK_RIGHT: return Key::Right;
    case SDLK_UP: return Key::Up;
    case SDLK_DOWN: return Key::Down;
    case SDLK_HOME: return Key::Home;
    case SDLK_END: return Key::End;
    case SDLK_BACKSPACE: return Key::Backspace;
    case SDLK_DELETE: return Key::Delete;
    case SDLK_RETURN:
    case SDLK_KP_ENTER: return Key::Enter;
    case SDLK_SPACE: return Key::Space;
    case SDLK_ESCAPE:
    case SDLK_AC_BACK: return Key::Escape;
    default: return Key::None;
    }
}

// The mouse counts in units of the window, from its upper left corner; on fine displays they hold several pixels.
static Vec2 pixelOf(Uint32 windowId, int x, int y, Vec2 pixels) {
    int width = 0, height = 0;
    if (SDL_Window* window = SDL_GetWindowFromID(windowId))
        SDL_GetWindowSize(window, &width, &height);
    const Vec2 unit{width > 0 ? pixels.x / float(width) : 1, height > 0 ? pixels.y / float(height) : 1};
    return {float(x) * unit.x, pixels.y - float(y) * unit.y};
}
static bool pushButton(Input& input, const SDL_MouseButtonEvent& event, Vec2 at) {
    if (event.which == SDL_TOUCH_MOUSEID || (event.button != SDL_BUTTON_LEFT && event.button != SDL_BUTTON_RIGHT))
        return false;
    const std::int64_t id = event.button == SDL_BUTTON_LEFT ? Input::MOUSE : Input::SECOND_BUTTON;
    event.type == SDL_MOUSEBUTTONDOWN ? input.pushDown(id, at) : input.pushUp(id, at);
    return true;
}
static bool pushFinger(Input& input, const SDL_TouchFingerEvent& event, Vec2 window) {
    if (event.touchId == SDL_MOUSE_TOUCHID)
        return false;
    const Vec2 at{event.x * window.x, (1 - event.y) * window.y};
    if (event.type == SDL_FINGERMOTION)
        input.pushMove(event.fingerId, at);
    else
        event.type == SDL_FINGERDOWN ? input.pushDown(event.fingerId, at) : input.pushUp(event.fingerId, at);
    return true;
}

void Input::wantText(bool wanted, Vec2 place) {
    if (wanted != textWanted)
        wanted ? SDL_StartTextInput() : SDL_StopTextInput();
    textWanted = wanted;
    if (!wanted || place == textPlace)
        return;
    textPlace = place;
    int width = 0, height = 0, pixels = 0;
    SDL_Window* window = SDL_GetKeyboardFocus();
    if (!window)
        return;
    SDL_GetWindowSize(window, &width, &height);
    SDL_GL_GetDrawableSize(window, &pixels, nullptr);
    const float unit = pixels > 0 ? float(width) / float(pixels) : 1;
    const SDL_Rect rectangle{int(place.x * unit), height - int(place.y * unit), 1, 1};
    SDL_SetTextInputRect(&rectangle);
}

bool Input::push(const SDL_Event& event, Vec2 window) {
    switch (event.type) {
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP: return pushButton(*this, event.button, pixelOf(event.button.windowID, event.button.x, event.button.y, window));
    case SDL_MOUSEMOTION:
        if (event.motion.which == SDL_TOUCH_MOUSEID)
            return false;
        for (std::int64_t id : {SECOND_BUTTON, MOUSE})
            pushMove(id, pixelOf(event.motion.windowID, event.motion.x, event.motion.y, window));
        return true;
    case SDL_MOUSEWHEEL: pushWheel(event.wheel.preciseY); return true;
    case SDL_FINGERDOWN:
    case SDL_FINGERUP:
    case SDL_FINGERMOTION: return pushFinger(*this, event.tfinger, window);
    case SDL_KEYDOWN:
    case SDL_KEYUP: pushKey(keyOf(event.key.keysym), event.type == SDL_KEYDOWN); return true;
    case SDL_TEXTINPUT:
        pushComposing("");
        pushText(event.text.text);
        return true;
    case SDL_TEXTEDITING: pushComposing(event.edit.text); return true;
    case SDL_WINDOWEVENT:
        if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST)
            pushAllUp();
        return false;
    default: return false;
    }
}
