#pragma once
#include "engine/scene/Description.h"
#include <optional>

// Records to and from XML, as the tables have them: an element named after each field below one named
// after the record; a list of records is ArrayOf and their name, entries of other lists are called
// int, float, string. For sources that read or write a table themselves; others use Table<T>.
bool readRecord(std::string_view xml, void* into, const Kind& kind, std::string& error);
std::string writeRecord(const void* from, const Kind& kind);

// A record that may be absent: its element is then left out. It is reached like a list of at most one entry.
template <class R> const Kind& kindOf(const std::optional<R>*) {
    using Optional = std::optional<R>;
    static const Kind kind{.shape = Kind::Record,
                           .what = "a record",
                           .type = &typeOf<R>,
                           .append = [](void* field) -> void* { return &static_cast<Optional*>(field)->emplace(); },
                           .at = [](const void* field, std::size_t) -> const void* {
                               const Optional& record = *static_cast<const Optional*>(field);
                               return record ? &*record : nullptr;
                           }};
    return kind;
}

// T is a described record or a std::vector of them. False: damaged, and `into` stays as it was.
template <class T> bool readXml(std::string_view xml, T& into, std::string& error) {
    T fresh;
    if (!readRecord(xml, &fresh, kindOf(&into), error))
        return false;
    into = std::move(fresh);
    return true;
}
template <class T> std::string writeXml(const T& from) { return writeRecord(&from, kindOf(&from)); }
