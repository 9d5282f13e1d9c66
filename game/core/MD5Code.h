#pragma once
#include <string>

// A reversible scrambler of texts (no digest, whatever its name says): it keeps saves and tables from
// being read at a glance, and protects nothing. A scrambled text is printable.
struct MD5Code {
    static std::string Encode(std::string_view text);
    static std::string Decode(std::string_view scrambled);  // any bytes give some text; what is no UTF-8 in it becomes "�"
};
