#pragma once
#include <string_view>

// A flag of ScrambledPreferences, which stores it as the text "True" or "False".
struct SavedFlag {
    static bool read(std::string_view key, bool defaultValue);
    static void save(std::string_view key, bool value);
};
