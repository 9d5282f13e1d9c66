#include "engine/scene/Handlers.h"
#include "engine/base/Fault.h"
#include "engine/scene/Type.h"
#include <algorithm>

void Operation::call(Component& component, const void* given, const char* type) const {
    if (!argument)
        (component.*method)();
    else {
        require(argument == type, "an argument of the type that the operation takes");
        pass(component, *this, given);
    }
}

bool Handlers::Handler::operator==(const Handler& other) const {
    return target == other.target && above == other.above && operation.method == other.operation.method;
}
Component* Handlers::Handler::find(const Component& sender) const { return above ? sender.node().findAbove(above) : target.get(); }

void Handlers::add(const Handler& handler) {
    if (std::find(list.begin(), list.end(), handler) == list.end())
        list.push_back(handler);
}
void Handlers::add(Component& target, std::string_view name) {
    const Operation* operation = target.type->operation(name);
    require(operation, "%s has the operation that a handler names", target.className());
    add({&target, nullptr, *operation});
}
void Handlers::remove(const Handler& handler) {
    auto found = std::find(list.begin(), list.end(), handler);
    if (found == list.end())
        return;
    if (running)
        *found = {};
    else
        list.erase(found);
}
void Handlers::clear() {
    list.clear();
    ++cleared;
}
bool Handlers::empty() const {
    return std::none_of(list.begin(), list.end(), [](const Handler& handler) { return handler.operation.method; });
}

void Handlers::call(Component& sender, const void* given, const char* type) {
    const unsigned before = cleared;
    ++running;
    for (std::size_t i = 0; i < list.size() && cleared == before; ++i) {
        const Handler handler = list[i];  // the list may grow meanwhile
        if (Component* target = handler.operation.method ? handler.find(sender) : nullptr)
            guarded(target, [&] { handler.operation.call(*target, given, type); });
    }
    if (--running == 0)
        std::erase_if(list, [](const Handler& handler) { return !handler.operation.method; });
}
std::vector<Handlers::Named> Handlers::named(const Component& sender) const {
    std::vector<Named> names;
    for (const Handler& handler : list)
        if (Component* target = handler.operation.method ? handler.find(sender) : nullptr)
            for (const Type::Named& known : target->type->operations)
                if (known.operation.method == handler.operation.method) {
                    names.push_back({target, known.name});
                    break;
                }
    return names;
}
