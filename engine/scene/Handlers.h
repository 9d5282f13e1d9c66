#pragma once
#include "engine/scene/Operation.h"

// The methods that a button, the end of a tween or a clip event calls, in order. In a template: click="GamePauseUI.OnClose
// sign:Lamp.Flash". A method of one component is listed only once. The list may be edited while it runs: added handlers are
// called too, and none are called after clear().
class Handlers {
public:
    template <class T, class... A> void add(T* target, void (T::*operation)(A...)) { add(Handler{target, nullptr, operation}); }
    template <class T, class... A> void remove(T* target, void (T::*operation)(A...)) { remove(Handler{target, nullptr, operation}); }
    void add(Component& target, std::string_view operation);  // by its name; Fault when there is none
    void clear();
    bool empty() const;
    template <class Sender> void call(Sender& sender) { call(sender, &sender, &argumentType<Sender>); }

    // Where each one leads for this sender, as names.
    struct Named {
        Ref<Component> target;
        std::string_view operation;
    };
    std::vector<Named> named(const Component& sender) const;

private:
    friend class Loader;
    struct Handler {
        Ref<Component> target;
        const Type* above = nullptr;  // without a target: the nearest such component above the sender, sought at the call
        Operation operation;
        bool operator==(const Handler& other) const;
        Component* find(const Component& sender) const;
    };
    void add(const Handler& handler);
    void remove(const Handler& handler);
    void call(Component& sender, const void* argument, const char* type);
    std::vector<Handler> list;  // while it runs, a removed one leaves a gap
    int running = 0;
    unsigned cleared = 0;  // how often
};
