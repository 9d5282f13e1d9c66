#pragma once
#include <string>

// The SHA-256 sum of these bytes, as 64 hexadecimal digits.
std::string sha256(std::string_view bytes);
