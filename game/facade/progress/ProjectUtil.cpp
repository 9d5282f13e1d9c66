#include "game/facade/progress/ProjectUtil.h"
#include <charconv>

static constexpr std::size_t ESCAPE = 6;  // its length

// The code of the escape with which the text begins; 0 if it begins with none that may be resolved.
static unsigned codeAt(std::string_view text) {
    unsigned code = 0;
    if (text.size() < ESCAPE || !text.starts_with("\\u") || std::from_chars(&text[2], text.data() + ESCAPE, code, 16).ptr != text.data() + ESCAPE)
        return 0;
    return code < ' ' || code == '"' || code == '\\' || (code >= 0xd800 && code <= 0xdfff) ? 0 : code;
}

static std::string utf8Of(unsigned code) {
    if (code < 0x80)
        return {char(code)};
    if (code < 0x800)
        return {char(0xc0 | code >> 6), char(0x80 | (code & 63))};
    return {char(0xe0 | code >> 12), char(0x80 | (code >> 6 & 63)), char(0x80 | (code & 63))};
}

std::string ProjectUtil::uncode(std::string_view text) {
    std::string plain;
    while (!text.empty()) {
        const unsigned code = codeAt(text);
        const std::size_t length = code ? ESCAPE : text.starts_with("\\\\") ? 2 : 1;
        plain += code ? utf8Of(code) : std::string(text.substr(0, length));
        text.remove_prefix(length);
    }
    return plain;
}
