#pragma once
#include <string>

struct ProjectUtil {
    // Replaces each backslash, "u" and four hexadecimal digits by that character. Escapes of ASCII characters that JSON needs
    // escaped, and halves of surrogate pairs, stay as they are for the JSON reader.
    static std::string uncode(std::string_view text);
};
