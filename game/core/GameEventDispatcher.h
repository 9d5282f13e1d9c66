#pragma once
#include "engine/base/Current.h"
#include "engine/scene/Ref.h"
#include <cstring>
#include <string>
#include <type_traits>

// The base of all news on the bus. The tag is the name under which listeners register; it points at a
// text that lives as long as the program. Each event class names its own in TAG (see GameEvents.h).
// A raiser may use one event object again and again, so a listener keeps nothing of it.
struct GameEvent {
    const char* const Tag;
    const void* sender = nullptr;  // whatever the raiser passed to tell itself apart: nothing, itself or the tag
    explicit GameEvent(const char* tag) : Tag(tag) {}
};

// A member function that hears an event, and whom it belongs to. Two are the same when both are.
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
    bool gone() const { return owned && !owner; }  // the component that would hear it was destroyed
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

// The one bus on which modules that don't know each other exchange news.
//
//     GameEventDispatcher::addListener(this, &GameRunUI::OnHealth);      // void OnHealth(G_HealthEvent&)
//     GameEventDispatcher::dispatcherEvent(PetUpgradeEvent(31, true));
//
// Listeners are called at once, in the order in which they registered; a second registration of the
// same one changes nothing. They may add, remove and raise anything: what is added or removed while
// events are on their way counts from the next one on. A component that is destroyed hears nothing
// more; anything else removes its listeners itself.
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
