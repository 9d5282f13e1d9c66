#pragma once
#include "engine/scene/Component.h"
#include <vector>

// Methods of components that are called on an event, in the order in which they were added:
//
//     animation->callback.add(this, &LevelOverUI::OnAnimation);      // void OnAnimation(NimAnimation&, bool intro, bool finish)
//
// One that is there already isn't added again. A component that was destroyed hears nothing more.
// The list may be changed during a call; a listener added then is called too.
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
    void tell(Args... args) {
        if (!telling)
            std::erase_if(list, [](const Listener& listener) { return !listener.target; });
        telling = true;
        for (std::size_t i = 0; i < list.size(); ++i)
            if (const Listener listener = list[i]; listener.target)
                ((*listener.target).*listener.operation)(args...);
        telling = false;
    }

private:
    using Operation = void (Component::*)(Args...);
    struct Listener {
        Ref<Component> target;
        Operation operation;
        friend bool operator==(const Listener&, const Listener&) = default;
    };
    std::vector<Listener> list;
    bool telling = false;
};
