#pragma once
#include "engine/scene/Component.h"
#include <bit>

// A method of some component class, called by messages, buttons, tween ends and clip events.
// It takes nothing or one argument of any type.
struct Operation {
    void (Component::*method)() = nullptr;  // cast back to its own type by `pass`
    void (*pass)(Component&, const Operation&, const void* argument) = nullptr;
    const char* argument = nullptr;  // &argumentType of what it takes; null: nothing

    Operation() = default;
    template <class T> Operation(void (T::*method)()) : method(static_cast<void (Component::*)()>(method)) {}
    template <class T, class A>
    Operation(void (T::*method)(A))
        : method(std::bit_cast<void (Component::*)()>(static_cast<void (Component::*)(A)>(method))), pass(&passAs<A>),
          argument(&argumentType<std::remove_cvref_t<A>>) {}

    void call(Component& component, const void* given, const char* type) const;  // Fault when it takes something else
private:
    template <class A> static void passAs(Component& component, const Operation& operation, const void* argument) {
        using Value = std::remove_cvref_t<A>;
        (component.*std::bit_cast<void (Component::*)(A)>(operation.method))(*static_cast<Value*>(const_cast<void*>(argument)));
    }
};
