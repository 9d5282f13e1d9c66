#include "engine/app/Input.h"
#include "engine/scene/Description.h"
#include <algorithm>
#include <utility>

Key keyNamed(std::string_view name) {
    int number = int(Key::None);
    readName(number, name, namesOf(Key{}));
    return Key(number);
}

bool Input::anythingWentDown() const {
    return std::find(std::begin(states), std::end(states), WentDown) != std::end(states)
           || std::any_of(fingers.begin(), fingers.end(), [](const Touch& touch) { return touch.phase == Touch::Began; });
}

// --- Incoming events ---

void Input::pushDown(std::int64_t id, Vec2 at) {
    events.push_back({Event::TouchDown, id, at});
    touched = touched || id >= 0;
}
void Input::pushMove(std::int64_t id, Vec2 at) { events.push_back({Event::TouchMove, id, at}); }
void Input::pushUp(std::int64_t id, Vec2 at) {
    pushMove(id, at);  // so that the last bit of the way is a movement, too
    events.push_back({Event::TouchUp, id, at});
}
void Input::pushKey(Key key, bool down) {
    if (key == Key::None)
        return;
    events.push_back({down ? Event::KeyDown : Event::KeyUp, int(key), {}});
    if (down && key >= Key::Left && key <= Key::Enter)
        typing.push_back({{}, key});
}
void Input::pushText(std::string_view text) { typing.push_back({std::string(text), Key::None}); }
void Input::pushComposing(std::string_view text) { draft = text; }
void Input::pushAllUp() {
    for (const Touch& touch : fingers)
        events.push_back({Event::TouchLost, touch.id, touch.at});
    for (std::size_t i = 0, count = events.size(); i < count; ++i)  // those that no frame has seen yet
        if (events[i].kind == Event::TouchDown)
            events.push_back({Event::TouchLost, events[i].id, events[i].at});
    for (int key = 0; key < int(Key::None); ++key)
        pushKey(Key(key), false);
    draft.clear();
}

// --- A frame ---

void Input::nextFrame() {
    std::erase_if(fingers, [](const Touch& touch) { return touch.phase == Touch::Ended; });
    for (Touch& touch : fingers) {
        touch.phase = Touch::Held;
        touch.by = {};
    }
    for (State& state : states)
        state = state == WentDown ? Down : state == WentUp ? Up : state;

    waiting.clear();
    for (const Event& event : events) {
        const bool behind = std::any_of(waiting.begin(), waiting.end(), [&](const Event& other) {
            return other.id == event.id && (other.kind >= Event::KeyDown) == (event.kind >= Event::KeyDown);
        });
        if (behind || !takes(event))
            waiting.push_back(event);
    }
    events.swap(waiting);
    writing.swap(typing);
    typing.clear();
    wheelTurn = std::exchange(wheelTurnNext, 0.0f);
}

// Returns false when the event would overwrite what this frame already reports. It then waits for the next frame.
bool Input::takes(const Event& event) { return event.kind >= Event::KeyDown ? takesKey(event) : takesTouch(event); }

bool Input::takesTouch(const Event& event) {
    auto touch = std::find_if(fingers.begin(), fingers.end(), [&](const Touch& touch) { return touch.id == event.id; });
    const bool known = touch != fingers.end();
    if (known && touch->phase == Touch::Ended)
        return false;
    if (event.kind == Event::TouchDown && !known)
        fingers.push_back({event.id, event.at, {}, Touch::Began});
    else if (known && event.kind >= Event::TouchUp) {
        if (touch->phase != Touch::Held)
            return false;
        touch->phase = Touch::Ended;
        touch->lost = event.kind == Event::TouchLost;
    } else if (known && !(event.at == touch->at)) {
        if (touch->phase == Touch::Began)
            return false;
        touch->by = touch->by + (event.at - touch->at);
        touch->at = event.at;
        touch->phase = Touch::Moved;
    }
    lastPlace = event.at;
    mouseMoved = event.id < 0;
    return true;
}
bool Input::takesKey(const Event& event) {
    State& state = states[event.id];
    const bool down = event.kind == Event::KeyDown;
    if (down ? state == WentUp : state == WentDown)
        return false;
    if (down && state == Up)
        state = WentDown;
    if (!down && state == Down)
        state = WentUp;
    return true;
}
