#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Ref.h"
#include <cstring>
#include <string>
#include <type_traits>

// The base of all events on the bus. Listeners register under its tag, which is a string literal; each event class names
// its own in TAG (see GameEvents.h). A raiser may reuse one event object, so a listener must not keep it.
struct GameEvent {
    const char* const Tag;
    const void* sender = nullptr;  // what the raiser passed: null, itself or the tag
    explicit GameEvent(const char* tag) : Tag(tag) {}
};

// A listener: a method, and the object on which it is called. Two are equal if both are.
class OnGameEvent {
public:
    template <class T, class Own, class Event> OnGameEvent(T* target, void (Own::*operation)(Event&)) : receiver(static_cast<Own*>(target)) {
        static_assert(sizeof operation == sizeof handler);
        std::memcpy(handler, &operation, sizeof handler);
        if constexpr (std::is_base_of_v<Object, T>) {
            owner = target;
            owned = true;
        }
        call = [](const OnGameEvent& self, GameEvent& event) {
            void (Own::*operation)(Event&);
            std::memcpy(&operation, self.handler, sizeof operation);
            (static_cast<Own*>(self.receiver)->*operation)(static_cast<Event&>(event));
        };
    }
    bool gone() const { return owned && !owner; }  // its component was destroyed
    friend bool operator==(const OnGameEvent& a, const OnGameEvent& b) {
        return a.receiver == b.receiver && a.owner == b.owner && a.call == b.call && !std::memcmp(a.handler, b.handler, sizeof a.handler);
    }

private:
    friend class GameEventDispatcher;
    void* receiver;
    Ref<Object> owner;
    bool owned = false;
    void (*call)(const OnGameEvent&, GameEvent&);
    unsigned char handler[2 * sizeof(void*)];
};

// The global event bus, for modules that don't know each other.
//
//     GameEventDispatcher::addListener(this, &RunCounters::OnEvent_Life);      // void OnEvent_Life(G_HealthEvent&)
//     GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(31, true));
//
// Listeners are called at once, in the order in which they were added; adding one twice changes nothing. They may add and
// remove listeners and raise events: an added one is first called by the next dispatch, and a removed one is still called
// until the outermost dispatch has ended. A destroyed component is no longer called; any other object must remove its own
// listeners.
class GameEventDispatcher : public Current<GameEventDispatcher> {
public:
    GameEventDispatcher();
    ~GameEventDispatcher();
    template <class T, class Own, class Event> static void addListener(T* target, void (Own::*operation)(Event&)) {
        addListener(Event::TAG, {target, operation});
    }
    template <class T, class Own, class Event> static void removeListener(T* target, void (Own::*operation)(Event&)) {
        removeListener(Event::TAG, {target, operation});
    }
    static void addListener(std::string_view tag, const OnGameEvent& callback);
    static void removeListener(std::string_view tag, const OnGameEvent& callback);
    static void dispatcherEvent(const void* sender, GameEvent& event);
    static void dispatcherEvent(const void* sender, GameEvent&& event) { dispatcherEvent(sender, event); }
    static void dispatcherEvent(GameEvent& event) { dispatcherEvent(nullptr, event); }
    static void dispatcherEvent(GameEvent&& event) { dispatcherEvent(nullptr, event); }

private:
    struct Inner;
    Inner* const inner;
};
