#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <unordered_map>

// A hash table by text. find() also takes a literal or a view, and makes no string of it.
struct TextHash : std::hash<std::string_view> {
    using is_transparent = void;
};
template <class T> using TextMap = std::unordered_map<std::string, T, TextHash, std::equal_to<>>;
