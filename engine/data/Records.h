#pragma once
#include "engine/scene/Description.h"
#include <optional>

// Reads and writes records as XML, in the tables' format: an element for each field, inside one that is named after the
// record. The root of a list is ArrayOf and the record's name; entries of other lists are called int, float or string.
// These are for code that handles a table's text itself; otherwise use Table<T>.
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
