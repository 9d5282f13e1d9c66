#pragma once
#include "engine/base/Fault.h"
#include "engine/scene/Component.h"
#include <vector>

// Methods of components that are called on an event, in the order in which they were added:
//
//     animation->callback.add(this, &LevelRewardUI::OnAnimation);      // void OnAnimation(NimAnimation&, bool intro, bool finish)
//
// Adding one twice changes nothing. A destroyed component is no longer called, and a fault in one listener doesn't stop
// the others. The list may be changed during a call; a listener that is added then is called too.
template <class... Args> class Listeners {
public:
    template <class T, class Own> void add(T* target, void (Own::*operation)(Args...)) {
        const Listener listener{target, static_cast<Operation>(operation)};
        for (const Listener& known : list)
            if (known == listener)
                return;
        list.push_back(listener);
    }
    template <class T, class Own> void remove(T* target, void (Own::*operation)(Args...)) {
        for (Listener& known : list)
            if (known == Listener{target, static_cast<Operation>(operation)})
                known.target = {};
    }
    bool empty() const {
        for (const Listener& listener : list)
            if (listener.target)
                return false;
        return true;
    }
    void call(Args... args) {
        ++running;
        for (std::size_t i = 0; i < list.size(); ++i)
            if (const Listener listener = list[i]; listener.target)
                guarded(listener.target.get(), [&] { ((*listener.target).*listener.operation)(args...); });
        if (--running == 0)
            std::erase_if(list, [](const Listener& listener) { return !listener.target; });
    }

private:
    using Operation = void (Component::*)(Args...);
    struct Listener {
        Ref<Component> target;
        Operation operation;
        friend bool operator==(const Listener&, const Listener&) = default;
    };
    std::vector<Listener> list;
    int running = 0;  // calls within calls
};
