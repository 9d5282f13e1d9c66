/*
 * Packs bytes into printable characters, six bits at a time, and unpacks them again. Both
 * directions keep a small bit buffer: new bits enter at the low end, and full groups leave from
 * the top. Decoding then passes its bytes through a UTF-8 check, so its result is valid text even
 * if the input was not made by Encode.
 */
#include "game/core/MD5Code.h"

// Six bits per character, most significant first, as Base64 without padding. The characters are '0' to 'o'.
static constexpr unsigned OFFSET = 48;

std::string MD5Code::Encode(std::string_view text) {
    std::string scrambled;
    scrambled.reserve((text.size() * 4 + 2) / 3);
    unsigned bits = 0, waiting = 0;
    // For "A" (65, binary 01000001) the loop emits 010000 = 16 as '@' and keeps two bits. Bits
    // already emitted stay in `bits`, but the mask removes them.
    for (const char letter : text) {
        bits = bits << 8 | (unsigned char)letter;
        for (waiting += 8; waiting >= 6;)
            scrambled += char(OFFSET + (bits >> (waiting -= 6) & 63));
    }
    // The rest is filled up with zeros on the right: the 01 left from "A" becomes 010000, so the
    // result is "@@".
    if (waiting)
        scrambled += char(OFFSET + (bits << (6 - waiting) & 63));
    return scrambled;
}

// The length in bytes of the UTF-8 character that begins here; 0 if it is invalid.
static std::size_t characterAt(std::string_view text, std::size_t at) {
    // Past the end it reads 0, which is no continuation byte, so a character that is cut off
    // counts as invalid.
    const auto byte = [&](std::size_t i) { return at + i < text.size() ? (unsigned char)text[at + i] : 0u; };
    const unsigned first = byte(0), second = byte(1);
    const std::size_t size = first < 0x80                    ? 1
                             : first >= 0xc2 && first < 0xe0 ? 2
                             : first >= 0xe0 && first < 0xf0 ? 3
                             : first >= 0xf0 && first < 0xf5 ? 4
                                                             : 0;
    for (std::size_t i = 1; i < size; ++i)
        if ((byte(i) & 0xc0) != 0x80)
            return 0;
    // These second bytes would give overlong forms (after e0 and f0), surrogates (ed) or code
    // points above U+10FFFF (f4).
    const bool wrong = (first == 0xe0 && second < 0xa0) || (first == 0xed && second >= 0xa0) || (first == 0xf0 && second < 0x90)
                       || (first == 0xf4 && second >= 0x90);
    return wrong ? 0 : size;
}
static std::string asText(std::string bytes) {
    std::size_t good = 0;
    while (good < bytes.size() && characterAt(bytes, good))
        good += characterAt(bytes, good);
    if (good >= bytes.size())
        return bytes;
    std::string text = bytes.substr(0, good);
    for (std::size_t at = good; at < bytes.size();) {
        const std::size_t size = characterAt(bytes, at);
        // A bad byte costs only itself: one replacement character, then reading resumes at the
        // next byte, so valid text behind it survives.
        text += size ? bytes.substr(at, size) : "\xef\xbf\xbd";
        at += size ? size : 1;
    }
    return text;
}

std::string MD5Code::Decode(std::string_view scrambled) {
    std::string bytes;
    bytes.reserve(scrambled.size() * 3 / 4);
    unsigned bits = 0, waiting = 0;
    for (const char letter : scrambled) {
        // "@@" gives 16 and 16, twelve bits; the upper eight are 65, "A". The four left over are
        // Encode's filling and are dropped.
        bits = bits << 6 | (((unsigned char)letter - OFFSET) & 63);
        if ((waiting += 6) >= 8)
            bytes += char(bits >> (waiting -= 8));
    }
    return asText(std::move(bytes));
}
