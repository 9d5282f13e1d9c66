#pragma once
#include <string_view>

// Three integers saved under one key as "a/b/c". Missing or damaged ones read as 0.
struct SavedTriple {
    int first = 0, second = 0, third = 0;

    static SavedTriple read(std::string_view key);
    void save(std::string_view key) const;
};
