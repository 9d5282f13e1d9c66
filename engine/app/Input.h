#pragma once
#include "engine/base/Current.h"
#include "engine/base/Vec.h"
#include <cstdint>
#include <string>
#include <vector>

union SDL_Event;

enum class Key {
    A,
    B,
    C,
    D,
    E,
    F,
    G,
    H,
    I,
    J,
    K,
    L,
    M,
    N,
    O,
    P,
    Q,
    R,
    S,
    T,
    U,
    V,
    W,
    X,
    Y,
    Z,
    Digit0,
    Digit1,
    Digit2,
    Digit3,
    Digit4,
    Digit5,
    Digit6,
    Digit7,
    Digit8,
    Digit9,
    Keypad0,
    Keypad1,
    Keypad2,
    Keypad3,
    Keypad4,
    Keypad5,
    Keypad6,
    Keypad7,
    Keypad8,
    Keypad9,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Backspace,
    Delete,
    Enter,
    Space,
    Escape,  // the phone's back key, too
    None
};
constexpr const char* namesOf(Key) {
    return "A B C D E F G H I J K L M N O P Q R S T U V W X Y Z 0 1 2 3 4 5 6 7 8 9"
           " Keypad0 Keypad1 Keypad2 Keypad3 Keypad4 Keypad5 Keypad6 Keypad7 Keypad8 Keypad9"
           " Left Right Up Down Home End Backspace Delete Enter Space Escape";
}
Key keyNamed(std::string_view name);  // Key::None if there is no such key

// A finger, or the mouse while its button is down.
struct Touch {
    enum Phase { Began, Moved, Held, Ended };
    std::int64_t id;
    Vec2 at;  // in pixels from the lower left corner
    Vec2 by;  // since the frame before
    Phase phase;
    bool lost = false;  // it ended because the window lost the focus, so it is no tap
};

// The player's input in this frame. Events arrive through the push methods at any time, from the window or the driver. A
// touch shows one phase per frame and skips none: a flick that went down, moved and up between two frames takes three
// frames. Likewise, the shortest key press is down for one frame.
class Input : public Current<Input> {
public:
    const std::vector<Touch>& touches() const { return fingers; }  // in the order in which they began
    Vec2 pointer() const { return lastPlace; }                     // where the mouse or the last finger is, or was
    bool hovers() const { return mouseMoved && fingers.empty(); }  // the pointer is a mouse that holds nothing
    bool touchScreen() const { return touched; }                   // a finger has touched it since the start
    float wheel() const { return wheelTurn; }                      // notches that the mouse wheel was turned; above 0: away from the player
    bool wentDown(Key key) const { return states[int(key)] == WentDown; }
    bool held(Key key) const { return states[int(key)] == WentDown || states[int(key)] == Down; }
    bool wentUp(Key key) const { return states[int(key)] == WentUp; }
    // Consumes the key press, so that no other component sees it in this frame.
    void use(Key key) {
        if (wentDown(key))
            states[int(key)] = Down;
    }
    bool anythingWentDown() const;    // a key or a touch
    Vec3 tilt() const { return {}; }  // of the device; a desktop never tilts

    // Text in the order in which it was typed. An entry is a text, or a key that changes one;
    // such a key comes again while it is held.
    struct Typed {
        std::string text;
        Key key;
    };
    const std::vector<Typed>& typed() const { return writing; }
    const std::string& composing() const { return draft; }  // pinyin that has not become characters yet
    // Switches text input on or off: a phone shows its keyboard, and the input method's candidates appear at `place`, in pixels.
    void wantText(bool wanted, Vec2 place = {});
    bool wantsText() const { return textWanted; }  // The back key then only ends the writing.

    static constexpr std::int64_t MOUSE = -1, SECOND_BUTTON = -2;  // ids of touches; fingers have ids from 0
    void pushDown(std::int64_t id, Vec2 at);
    void pushMove(std::int64_t id, Vec2 at);  // without pushDown it only moves the pointer
    void pushUp(std::int64_t id, Vec2 at);
    void pushKey(Key key, bool down);  // down again while it is down: it repeats
    void pushWheel(float notches) { wheelTurnNext += notches; }
    void pushText(std::string_view text);
    void pushComposing(std::string_view text);
    void pushAllUp();                                // for when the window loses the focus
    bool push(const SDL_Event& event, Vec2 window);  // the window's size in pixels; returns false for events that aren't input

    void nextFrame();  // begins a frame; once in each, before all steps

private:
    enum State : std::uint8_t { Up, WentDown, Down, WentUp };
    struct Event {
        enum Kind : std::uint8_t { TouchDown, TouchMove, TouchUp, TouchLost, KeyDown, KeyUp } kind;
        std::int64_t id;  // a key's number, for keys
        Vec2 at;
    };
    bool takes(const Event& event);
    bool takesTouch(const Event& event);
    bool takesKey(const Event& event);
    std::vector<Touch> fingers;
    std::vector<Event> events, waiting;
    std::vector<Typed> writing, typing;  // of this frame, of the next
    std::string draft;
    State states[int(Key::None) + 1] = {};
    Vec2 lastPlace, textPlace;
    float wheelTurn = 0, wheelTurnNext = 0;
    bool mouseMoved = false, touched = false, textWanted = false;
};
