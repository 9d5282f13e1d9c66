#pragma once
#include "engine/scene/Handlers.h"
#include <cstring>
#include <typeinfo>

// Describes how a field's value is parsed and written. There is one for each type of value.
struct Kind {
    enum Shape { Value, Reference, Record, List, Calls } shape;
    const char* what;  // "a number": what an error message asks for
    bool (*read)(void* field, std::string_view text) = nullptr;
    void (*refer)(void* field, Object* target) = nullptr;
    Type* const* type = nullptr;  // of a record or of a reference's target; null: a node
    void* (*append)(void* list) = nullptr;
    const Kind* element = nullptr;
    void (*write)(const void* field, std::string& into) = nullptr;     // adds the text that `read` understands
    const void* (*at)(const void* list, std::size_t index) = nullptr;  // null past the end
    void (*clear)(void* list) = nullptr;
};
const Kind& kindOf(const bool*);
const Kind& kindOf(const int*);
const Kind& kindOf(const float*);
const Kind& kindOf(const double*);
const Kind& kindOf(const std::string*);
const Kind& kindOf(const Vec2*);
const Kind& kindOf(const Vec3*);
const Kind& kindOf(const Colour*);  // "#ffcc00", "#ffcc0080" with alpha, or up to four numbers
const Kind& kindOf(const Ref<Node>*);
const Kind& kindOf(const Handlers*);
template <class T>
inline constexpr Kind refKind{Kind::Reference, "a path", nullptr,
                              [](void* field, Object* target) { *static_cast<Ref<T>*>(field) = static_cast<T*>(target); }, &typeOf<T>};
template <class T> const Kind& kindOf(const Ref<T>*) { return refKind<T>; }
// An enumeration is written as a number, or by name where a function beside it lists the names in order:
// constexpr const char* namesOf(Align) { return "left centre right"; }
bool readName(int& value, std::string_view text, std::string_view names);
void writeName(int value, std::string& into, std::string_view names);
template <class E>
inline constexpr Kind nameKind{Kind::Value,
                               namesOf(E{}),
                               [](void* field, std::string_view text) { return readName(*static_cast<int*>(field), text, namesOf(E{})); },
                               nullptr,
                               nullptr,
                               nullptr,
                               nullptr,
                               [](const void* field, std::string& into) { writeName(*static_cast<const int*>(field), into, namesOf(E{})); }};
template <class E>
    requires std::is_enum_v<E>
const Kind& kindOf(const E*) {
    static_assert(sizeof(E) == sizeof(int));
    if constexpr (requires { namesOf(E{}); })
        return nameKind<E>;
    else
        return kindOf(static_cast<const int*>(nullptr));
}
template <class R> inline constexpr Kind recordKind{Kind::Record, "a record", nullptr, nullptr, &typeOf<R>};
template <class R>
    requires requires { &R::describe; }
const Kind& kindOf(const R*) {
    return recordKind<R>;
}
template <class V> const Kind& kindOf(const std::vector<V>*) {
    static const Kind kind{Kind::List,
                           "a list",
                           nullptr,
                           nullptr,
                           nullptr,
                           [](void* list) -> void* { return &static_cast<std::vector<V>*>(list)->emplace_back(); },
                           &kindOf(static_cast<const V*>(nullptr)),
                           nullptr,
                           [](const void* list, std::size_t i) -> const void* {
                               auto& all = *static_cast<const std::vector<V>*>(list);
                               return i < all.size() ? &all[i] : nullptr;
                           },
                           [](void* list) { static_cast<std::vector<V>*>(list)->clear(); }};
    return kind;
}

// The part of a description that doesn't depend on the class: all the work is here, in one source.
class AnyDescription {
protected:
    struct Class {
        const char* signature;  // holds the class's name
        const std::type_info* info;
        Component* (*make)();  // null for a record
        void (*describe)(AnyDescription&);
        unsigned callbacks;
    };
    static Type* enlist(const Class& described);
    void addField(const char* name, std::ptrdiff_t offset, const Kind& kind);
    void addChild(const char* path, std::ptrdiff_t offset, const Kind& kind);
    void addOperation(const char* name, const Operation& operation);

private:
    friend struct Type;
    Type* type = nullptr;
};

// Names what content may use of a class: its fields, its child nodes and the methods that answer messages.
// Those of a described base class are inherited. Describing anything registers the class; one with nothing
// to name calls d.plain(). The macros at the end of this file bind members under their own names:
//
//     FIELDS(d, speed, target);
//     CHILDREN(d, labCoins, btnTake);
//     MESSAGES(d, OnTake);
//     d.child("reward/icon", &GiftUI::icon);      // where the names differ
template <class T> class Description : public AnyDescription {
public:
    using Described = T;

    // An attribute of the same name, or child elements when it is a list of records.
    template <class V, class Base> Description& field(const char* name, V Base::* member) {
        addField(name, offset(member), kindOf(static_cast<const V*>(nullptr)));
        return plain();
    }
    // A node below the component's own, or the component on it: found by name without an attribute, and must be there.
    template <class V, class Base> Description& child(const char* path, Ref<V> Base::* member) {
        addChild(path, offset(member), kindOf(static_cast<const Ref<V>*>(nullptr)));
        return plain();
    }
    Description& message(const char* name, const Operation& operation) {
        addOperation(name, operation);
        return plain();
    }
    Description& plain() {
        (void)&enlisted;
        return *this;
    }

private:
    template <class V, class Base> static std::ptrdiff_t offset(V Base::* member) {
        std::ptrdiff_t bytes;
        if constexpr (std::is_base_of_v<Component, T>) {
            V Component::* common = static_cast<V Component::*>(member);
            std::memcpy(&bytes, &common, sizeof bytes);
        } else
            std::memcpy(&bytes, &member, sizeof bytes);
        return bytes;
    }
    // The type of &T::step names the class that has it.
    template <class Own, class Inherited> static constexpr unsigned overridden(Own, Inherited, unsigned bit) {
        return std::is_same_v<Own, Inherited> ? 0 : bit;
    }
    static Type* enlist() {
        static_assert(std::is_same_v<decltype(&T::describe), void (*)(Description&)>, "the class needs a describe() of its own");
        Class described{__PRETTY_FUNCTION__, &typeid(T), nullptr, [](AnyDescription& d) { T::describe(static_cast<Description&>(d)); }, 0};
        if constexpr (std::is_base_of_v<Component, T>) {
            if constexpr (!std::is_abstract_v<T>)
                described.make = []() -> Component* { return new T; };
            described.callbacks = overridden(&T::inputStep, &Component::inputStep, Component::INPUT)
                                  | overridden(&T::fixedStep, &Component::fixedStep, Component::FIXED)
                                  | overridden(&T::interfaceStep, &Component::interfaceStep, Component::INTERFACE)
                                  | overridden(&T::frameStep, &Component::frameStep, Component::FRAME)
                                  | overridden(&T::lateStep, &Component::lateStep, Component::LATE)
                                  | overridden(&T::animationStep, &Component::animationStep, Component::ANIMATION)
                                  | overridden(&T::volumeEntered, &Component::volumeEntered, Component::ENTERED)
                                  | overridden(&T::volumeInside, &Component::volumeInside, Component::INSIDE)
                                  | overridden(&T::volumeLeft, &Component::volumeLeft, Component::LEFT);
        }
        return typeOf<T> = AnyDescription::enlist(described);
    }
    static inline const Type* const enlisted = enlist();  // used by every method above: so a class enlists itself
};

#define FIELDS(d, ...) BIND_ALL(d, field, __VA_ARGS__)
#define CHILDREN(d, ...) BIND_ALL(d, child, __VA_ARGS__)
#define MESSAGES(d, ...) BIND_ALL(d, message, __VA_ARGS__)

// Expands to d.bind("a", &Class::a).bind("b", &Class::b) for up to 80 members. The preprocessor doesn't
// recurse, so BIND_NEXT leaves its own call unexpanded, and each rescan expands one more.
#define BIND_ALL(d, bind, ...) d BIND_RESCAN(BIND_NEXT(d, bind, __VA_ARGS__))
#define BIND_NEXT(d, bind, member, ...) \
    .bind(#member, &std::remove_reference_t<decltype(d)>::Described::member) __VA_OPT__(BIND_AGAIN BIND_CALL(d, bind, __VA_ARGS__))
#define BIND_AGAIN() BIND_NEXT
#define BIND_CALL ()
#define BIND_RESCAN(...) BIND_RESCAN16(BIND_RESCAN16(BIND_RESCAN16(BIND_RESCAN16(__VA_ARGS__))))
#define BIND_RESCAN16(...) BIND_RESCAN4(BIND_RESCAN4(BIND_RESCAN4(BIND_RESCAN4(__VA_ARGS__))))
#define BIND_RESCAN4(...) BIND_RESCAN1(BIND_RESCAN1(BIND_RESCAN1(BIND_RESCAN1(__VA_ARGS__))))
#define BIND_RESCAN1(...) __VA_ARGS__
