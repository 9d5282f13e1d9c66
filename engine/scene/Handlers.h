#pragma once
#include "engine/scene/Operation.h"

// What a button, a tween's end or a clip event calls, in order. In a template:
// click="GamePauseUI.OnClose sign:Lamp.Flash". May be edited while it runs.
class Handlers {
public:
    template <class T, class... A> void add(T* target, void (T::*operation)(A...)) { list.push_back({target, nullptr, operation}); }
    void clear() { list.clear(); }
    bool empty() const { return list.empty(); }
    template <class Sender> void call(Sender& sender) { call(sender, &sender, &argumentType<Sender>); }
private:
    friend class Loader;
    struct Handler {
        Ref<Component> target;
        const Type* above = nullptr;   // without a target: the nearest such component above the sender, sought at the call
        Operation operation;
    };
    void call(Component& sender, const void* argument, const char* type);
    std::vector<Handler> list;
};
