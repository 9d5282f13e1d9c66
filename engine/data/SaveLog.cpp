#include "engine/data/SaveLog.h"
#include <algorithm>
#include <array>
#include <bit>
#include <cstdint>
#include <cstring>
#include <set>
#include <vector>

// The format is described at https://sqlite.org/fileformat2.html#walformat: a header, then frames of a header and a page each.
// Numbers are big-endian. The checksum of a frame begins with that of the frame before it.
static constexpr std::uint32_t MAGIC = 0x377f0682 + (std::endian::native == std::endian::big), VERSION = 3007000, PAGE = 4096;
static constexpr std::uint32_t MOST_PAGES = 4096;  // that are tried; more than this game's save has
static constexpr std::size_t LOG_HEADER = 32, LOG_SALTS = 16, LOG_SUM = 24;
static constexpr std::size_t FRAME_HEADER = 24, FRAME_SALTS = 8, FRAME_SUM = 16, FRAME = FRAME_HEADER + PAGE;
static constexpr std::size_t SALTS_SIZE = 8;

using Sum = std::array<std::uint32_t, 2>;

static std::uint32_t numberAt(const char* at) {
    std::uint32_t number = 0;
    for (int i = 0; i < 4; ++i)
        number = number << 8 | static_cast<unsigned char>(at[i]);
    return number;
}
static void put(char* at, std::uint32_t number) {
    for (int i = 0; i < 4; ++i)
        at[i] = char(number >> (24 - 8 * i));
}
static Sum sumAt(const char* at) { return {numberAt(at), numberAt(at + 4)}; }
static void put(char* at, Sum sum) {
    put(at, sum[0]);
    put(at + 4, sum[1]);
}
static Sum add(Sum sum, const char* bytes, std::size_t count) {
    for (std::size_t i = 0; i < count; i += 8) {
        std::uint32_t words[2];
        std::memcpy(words, bytes + i, sizeof words);
        sum[0] += words[0] + sum[1];
        sum[1] += words[1] + sum[0];
    }
    return sum;
}

namespace {
class Log {
public:
    explicit Log(std::string& bytes) : bytes(bytes), good((bytes.size() - LOG_HEADER) / FRAME) {}
    bool isDamaged();
    void mend();

private:
    char* frame(std::size_t i) { return bytes.data() + LOG_HEADER + i * FRAME; }
    // Frames of an older log may follow, as its space is used again.
    bool isOurs(std::size_t i) { return std::memcmp(frame(i) + FRAME_SALTS, bytes.data() + LOG_SALTS, SALTS_SIZE) == 0; }
    Sum sumOf(std::size_t i, Sum before) { return add(add(before, frame(i), FRAME_SALTS), frame(i) + FRAME_HEADER, PAGE); }
    bool findPage(std::size_t i, Sum before);
    std::size_t readable();

    std::string& bytes;
    std::vector<bool> good;  // by frame
};
}  // namespace

bool Log::isDamaged() {
    char* const header = bytes.data();
    Sum before = sumAt(header + LOG_SUM);
    const bool headerGood = numberAt(header) == MAGIC && before == add({}, header, LOG_SUM);
    if (headerGood && numberAt(header + 8) != PAGE)
        return false;
    if (!headerGood)
        std::memcpy(header + LOG_SALTS, frame(0) + FRAME_SALTS, SALTS_SIZE);
    bool follows = headerGood, damaged = !headerGood;
    for (std::size_t i = 0; i < good.size(); ++i) {
        const Sum written = sumAt(frame(i) + FRAME_SUM);
        const bool ours = isOurs(i), right = sumOf(i, before) == written && (ours || follows);
        damaged = damaged || ours != right;
        follows = good[i] = right || (ours && findPage(i, before));
        before = written;
    }
    const bool known = headerGood || std::ranges::count(good, true) > 0;  // else it isn't damaged, but of another kind
    return damaged && known;
}

// A damaged frame may be left out only if its page is known. So if the damage is in the page's number, the right one is
// found by trying.
bool Log::findPage(std::size_t i, Sum before) {
    const std::uint32_t number = numberAt(frame(i));
    for (std::uint32_t guess = 1; guess <= MOST_PAGES; ++guess) {
        put(frame(i), guess);
        if (sumOf(i, before) == sumAt(frame(i) + FRAME_SUM))
            return true;
    }
    put(frame(i), number);
    return false;
}

// The frames up to the last save that doesn't need a damaged page.
std::size_t Log::readable() {
    std::set<std::uint32_t> missing;
    std::size_t count = 0;
    for (std::size_t i = 0; i < good.size() && (good[i] || isOurs(i)); ++i) {
        if (good[i])
            missing.erase(numberAt(frame(i)));
        else
            missing.insert(numberAt(frame(i)));
        const bool endsSave = numberAt(frame(i) + 4) != 0;
        if (endsSave && missing.empty())
            count = i + 1;
    }
    return count;
}

// Ends the log there, and sums all of it again.
void Log::mend() {
    bytes.resize(LOG_HEADER + readable() * FRAME);
    char* const header = bytes.data();
    put(header, MAGIC);
    put(header + 4, VERSION);
    put(header + 8, PAGE);
    Sum sum = add({}, header, LOG_SUM);
    put(header + LOG_SUM, sum);
    for (std::size_t i = 0; LOG_HEADER + i * FRAME < bytes.size(); ++i) {
        std::memcpy(frame(i) + FRAME_SALTS, header + LOG_SALTS, SALTS_SIZE);
        sum = sumOf(i, sum);
        put(frame(i) + FRAME_SUM, sum);
    }
}

bool SaveLog::mend(std::string& bytes) {
    if (bytes.size() < LOG_HEADER + FRAME)
        return false;
    Log log(bytes);
    const bool damaged = log.isDamaged();
    if (damaged)
        log.mend();
    return damaged;
}
