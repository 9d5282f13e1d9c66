#include "engine/app/Input.h"
#include <SDL.h>
#include <doctest/doctest.h>

// What the touches show in the next frames: "1 began 5,5; 1 moved 9,5"
static std::string frames(Input& input, int count) {
    static const char* const PHASES[] = {"began", "moved", "held", "ended"};
    std::string told;
    for (int i = 0; i < count; ++i) {
        input.nextFrame();
        for (const Touch& t : input.touches())
            told += std::to_string(t.id) + " " + PHASES[t.phase] + " " + std::to_string(int(t.at.x)) + "," + std::to_string(int(t.at.y)) + "  ";
        told += "| ";
    }
    return told;
}

TEST_CASE("every touch shows each of its phases for a frame") {
    struct Case {
        const char* what;
        void (*play)(Input&);
        int frames;
        const char* told;
    };
    const Case cases[] = {
        {"a tap between two frames",
         [](Input& in) {
             in.pushDown(1, {5, 5});
             in.pushUp(1, {5, 5});
         },
         3, "1 began 5,5  | 1 ended 5,5  | | "},
        {"a flick between two frames is still a movement",
         [](Input& in) {
             in.pushDown(1, {5, 5});
             in.pushMove(1, {20, 5});
             in.pushUp(1, {40, 5});
         },
         4, "1 began 5,5  | 1 moved 40,5  | 1 ended 40,5  | | "},
        {"two quick taps stay two",
         [](Input& in) {
             for (int i = 0; i < 2; ++i) {
                 in.pushDown(1, {5, 5});
                 in.pushUp(1, {5, 5});
             }
         },
         5, "1 began 5,5  | 1 ended 5,5  | 1 began 5,5  | 1 ended 5,5  | | "},
        {"one finger doesn't wait for another",
         [](Input& in) {
             in.pushDown(1, {5, 5});
             in.pushUp(1, {5, 5});
             in.pushDown(2, {7, 7});
         },
         2, "1 began 5,5  2 began 7,7  | 1 ended 5,5  2 held 7,7  | "},
        {"a lost window lifts what no frame has seen yet",
         [](Input& in) {
             in.pushDown(1, {5, 5});
             in.pushAllUp();
         },
         3, "1 began 5,5  | 1 ended 5,5  | | "},
        {"a mouse that only moves touches nothing",
         [](Input& in) {
             in.pushMove(Input::MOUSE, {5, 5});
             in.pushUp(Input::MOUSE, {5, 5});
         },
         2, "| | "},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Input input;
        c.play(input);
        CHECK(frames(input, c.frames) == c.told);
    }
}

TEST_CASE("a key that was hit between two frames goes down and up in two") {
    Input input;
    input.pushKey(Key::A, true);
    input.pushKey(Key::A, false);
    input.nextFrame();
    CHECK((input.wentDown(Key::A) && input.held(Key::A) && input.anythingWentDown()));
    input.nextFrame();
    CHECK((input.wentUp(Key::A) && !input.held(Key::A) && !input.anythingWentDown()));
    input.nextFrame();
    CHECK(!input.wentUp(Key::A));

    input.pushKey(Key::Backspace, true);
    input.nextFrame();
    input.pushKey(Key::Backspace, true);  // the keyboard repeats
    input.nextFrame();
    CHECK((input.held(Key::Backspace) && !input.wentDown(Key::Backspace)));
    CHECK(input.typed().size() == 1);
}

// On a Russian keyboard the letter of the key A was unknown to the game, and on a French one A, W, S and D lay apart.
TEST_CASE("letters and digits count by their place on the keyboard, other keys by their meaning") {
    struct Case {
        const char* what;
        SDL_Keysym pressed;
        Key key;
    };
    const Case cases[] = {
        {"an American A", {SDL_SCANCODE_A, SDLK_a}, Key::A},
        {"a Russian ф", {SDL_SCANCODE_A, 0x444}, Key::A},
        {"a French Z, where others have W", {SDL_SCANCODE_W, SDLK_z}, Key::W},
        {"a French &, where others have 1", {SDL_SCANCODE_1, SDLK_AMPERSAND}, Key::Digit1},
        {"0 comes after 9", {SDL_SCANCODE_0, SDLK_0}, Key::Digit0},
        {"the keypad's 4", {SDL_SCANCODE_KP_4, SDLK_KP_4}, Key::Keypad4},
        {"Escape on the key Caps Lock", {SDL_SCANCODE_CAPSLOCK, SDLK_ESCAPE}, Key::Escape},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Input input;
        SDL_Event event{};
        event.key = {SDL_KEYDOWN, 0, 0, SDL_PRESSED, 0, 0, 0, c.pressed};
        input.push(event, {720, 1280});
        input.nextFrame();
        CHECK(input.wentDown(c.key));
    }
}

TEST_CASE("events of the window arrive as touches, keys and text") {
    Input input;
    SDL_Event event{};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button = {SDL_MOUSEBUTTONDOWN, 0, 0, 0, SDL_BUTTON_LEFT, SDL_PRESSED, 1, 0, 100, 200};
    input.push(event, {720, 1280});
    event.button.which = SDL_TOUCH_MOUSEID;  // the system's mouse for a finger that is told anyway
    event.button.x = 300;
    input.push(event, {720, 1280});
    event.type = SDL_FINGERDOWN;
    event.tfinger = {SDL_FINGERDOWN, 0, 1, 7, 0.5f, 0.25f, 0, 0, 1, 0};
    input.push(event, {720, 1280});
    CHECK(frames(input, 1) == "-1 began 100,1080  7 began 360,960  | ");

    event.type = SDL_MOUSEWHEEL;
    event.wheel.preciseY = -1.5f;
    input.push(event, {720, 1280});
    input.push(event, {720, 1280});
    input.nextFrame();
    CHECK(input.wheel() == -3);
    input.nextFrame();
    CHECK(input.wheel() == 0);

    event.type = SDL_TEXTEDITING;
    event.edit = {SDL_TEXTEDITING, 0, 0, "ni", 0, 2};
    input.push(event, {720, 1280});
    CHECK(input.composing() == "ni");
    event.type = SDL_TEXTINPUT;
    event.text = {SDL_TEXTINPUT, 0, 0, "你"};
    input.push(event, {720, 1280});
    event.type = SDL_KEYDOWN;
    event.key = {SDL_KEYDOWN, 0, 0, SDL_PRESSED, 0, 0, 0, {SDL_SCANCODE_AC_BACK, SDLK_AC_BACK, 0, 0}};
    input.push(event, {720, 1280});
    input.nextFrame();
    CHECK(input.composing() == "");
    REQUIRE(input.typed().size() == 1);
    CHECK(input.typed()[0].text == "你");
    CHECK(input.wentDown(Key::Escape));
    CHECK(keyNamed("Keypad3") == Key::Keypad3);
    CHECK(keyNamed("Ctrl") == Key::None);
}
