#include "game/core/GameEventDispatcher.h"
#include "engine/base/Fault.h"
#include "engine/base/TextMap.h"
#include "engine/scene/Component.h"
#include <algorithm>

namespace {
struct Removal {
    std::string tag;
    OnGameEvent callback;
};
}  // namespace

// Removals wait for the end of the outermost dispatch, so that each dispatch can go through its list by index.
struct GameEventDispatcher::Inner {
    TextMap<std::vector<OnGameEvent>> events;
    std::vector<Removal> cacheRemove;
    int depth = 0;

    void remove(std::string_view tag, const OnGameEvent& callback) {
        if (const auto list = events.find(tag); list != events.end())
            std::erase(list->second, callback);
    }
    void leave() {
        if (--depth > 0)
            return;
        for (const Removal& removal : cacheRemove)
            remove(removal.tag, removal.callback);
        cacheRemove.clear();
    }
};

GameEventDispatcher::GameEventDispatcher() : inner(new Inner) {}
GameEventDispatcher::~GameEventDispatcher() { delete inner; }

void GameEventDispatcher::addListener(std::string_view tag, const OnGameEvent& callback) {
    Inner& bus = *current().inner;
    auto list = bus.events.find(tag);
    if (list == bus.events.end())
        list = bus.events.emplace(std::string(tag), std::vector<OnGameEvent>()).first;
    std::vector<OnGameEvent>& callbacks = list->second;
    if (std::find(callbacks.begin(), callbacks.end(), callback) != callbacks.end())
        return;
    if (bus.depth == 0)  // forget the listeners of destroyed components
        std::erase_if(callbacks, [](const OnGameEvent& old) { return old.gone(); });
    callbacks.push_back(callback);
}
void GameEventDispatcher::removeListener(std::string_view tag, const OnGameEvent& callback) {
    if (!present())  // the game is ending
        return;
    Inner& bus = *current().inner;
    if (bus.depth > 0)
        bus.cacheRemove.push_back({std::string(tag), callback});
    else
        bus.remove(tag, callback);
}
void GameEventDispatcher::dispatcherEvent(const void* sender, GameEvent& event) {
    Inner& bus = *current().inner;
    const auto list = bus.events.find(std::string_view(event.Tag));
    if (list == bus.events.end())
        return;
    ++bus.depth;
    std::vector<OnGameEvent>& callbacks = list->second;  // stays valid when the map grows
    const std::size_t count = callbacks.size();
    for (std::size_t i = 0; i < count; ++i) {
        const OnGameEvent callback = callbacks[i];  // a copy, because the list may grow during the call
        if (callback.gone())
            continue;
        event.sender = sender;  // A listener may have raised the same object meanwhile.
        try {
            callback.call(callback, event);
        } catch (...) {  // the other listeners must still be called
            reportFault(dynamic_cast<const Component*>(callback.owner.get()));
        }
    }
    bus.leave();
}
