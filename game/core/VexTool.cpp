/*
 * Turns text into the wrapped form and back, and moves either form between memory and Files.
 * Reading goes through unwrap, which hands plain text on unchanged, so callers needn't know which
 * form a file has.
 */
#include "game/core/VexTool.h"
#include "engine/data/Files.h"
#include "game/core/MD5Code.h"

bool VexTool::write(std::string_view text, const std::string& path, bool encrypt) {
    return Files::current().write(path, encrypt ? wrap(text) : std::string(text));
}
// A wrapped file is left alone, so a second call doesn't scramble it twice.
void VexTool::EncryptFile(const std::string& path) {
    if (std::string text; Files::current().read(path, text) && !isWrapped(text))
        write(text, path, true);
}
std::string VexTool::DecryptFile(const std::string& path) { return unwrap(Files::current().text(path)); }

// The wrapped form: the marker, two arbitrary numbers, the length in groups of seven bits, the scrambled text.

static constexpr unsigned MARKER = 5;
// Three numbers of four bytes each; the length starts right behind them.
static constexpr std::size_t HEAD = 12;

// Lowest byte first, whatever the byte order of the device. isWrapped relies on this.
static void putNumber(std::string& into, unsigned number) {
    for (int byte = 0; byte < 4; ++byte)
        into += char(number >> 8 * byte);
}
std::string VexTool::wrap(std::string_view text) {
    const std::string body = MD5Code::Encode(text);
    std::string bytes;
    putNumber(bytes, MARKER);
    std::size_t length = body.size();
    putNumber(bytes, unsigned(length % 100));
    putNumber(bytes, unsigned(16 + length % 62));
    // The high bit says that another byte follows. A length of 300 becomes 172 and 2; unwrap reads
    // 44 + (2 << 7) = 300.
    for (; length > 127; length >>= 7)
        bytes += char(length | 128);
    return bytes + char(length) + body;
}
std::string VexTool::unwrap(std::string_view bytes) {
    if (!isWrapped(bytes))
        return std::string(bytes);
    std::size_t at = HEAD, length = 0;
    // Five bytes at most. If the text ends early, the missing byte counts as 0 and ends the loop.
    for (int shift = 0; shift < 35; shift += 7) {
        const unsigned byte = at < bytes.size() ? (unsigned char)bytes[at++] : 0;
        length |= std::size_t(byte & 127) << shift;
        if (byte < 128)
            break;
    }
    // `at` is checked first, so the subtraction can't wrap around.
    return at < bytes.size() && length <= bytes.size() - at ? MD5Code::Decode(bytes.substr(at, length)) : std::string();
}
// The length 4 is needed: without it the view would end at the first zero byte, and any text
// starting with \5 would match.
bool VexTool::isWrapped(std::string_view bytes) { return bytes.starts_with(std::string_view("\5\0\0\0", 4)); }
