#pragma once
#include "engine/scene/Description.h"
#include <typeinfo>

// The run-time reflection data of a described class. Only the engine's own sources need it.
struct Type {
    struct Field {
        std::string_view name;
        std::ptrdiff_t offset;
        const Kind* kind;
        bool child;
    };
    struct Named {
        std::uint32_t hash;
        std::string_view name;
        Operation operation;
    };

    std::string name;
    const std::type_info* info;
    Component* (*make)();
    void (*describe)(AnyDescription&);
    unsigned callbacks;          // those that the class overrides: Component::Callback
    const Type* base = nullptr;  // the nearest base class that describes itself
    std::vector<Field> fields;   // inherited ones first
    std::vector<Named> operations;

    bool is(const Type* other) const {
        for (const Type* t = this; t; t = t->base)
            if (t == other)
                return true;
        return false;
    }
    const Field* field(std::string_view name) const;
    const Operation* operation(std::string_view name) const;
    const Operation* operation(std::uint32_t hash, std::string_view name) const;

    static const Type* named(std::string_view name);  // of a component; null when nothing describes itself so
    static bool answers(std::string_view operation);  // any component at all has a method of that name
    static const std::vector<Type*>& all();
    static std::vector<std::string> finish();  // after start-up: reads all descriptions; returns what is wrong with them
};
constexpr std::uint32_t hashOf(std::string_view text) {
    std::uint32_t hash = 2166136261u;
    for (char c : text)
        hash = (hash ^ std::uint8_t(c)) * 16777619u;
    return hash;
}
