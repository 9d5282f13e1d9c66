#pragma once
#include <cstddef>

// How much the game takes from a server, or from the cache of what came from one. Whatever exceeds a budget is refused whole,
// with one line in the log. Each is several times what the game's own content needs, so the readers apply it to that as well.
namespace Budget {
struct Download {
    long long bytes;
    float silence;  // seconds without data
    float seconds;  // in all
};
inline constexpr Download TEXT{4 << 20, 20, 120}, PICTURE{8 << 20, 20, 300}, BUNDLE{64 << 20, 20, 3600};
inline constexpr int DOWNLOADS = 6, DOWNLOADS_OF_MANY = 4;  // at once; the rest waits

inline constexpr std::size_t PICTURE_PIXELS = 4096 * 2048;
inline constexpr std::size_t ARCHIVE_PIXELS = 4 * PICTURE_PIXELS, ARCHIVE_FILES = 10'000;

inline constexpr std::size_t XML_BYTES = 8 << 20, JSON_VALUES = 200'000;
inline constexpr int DEEPEST = 100;            // lists in lists, or elements in elements
inline constexpr int TEMPLATE_NODES = 10'000;  // with those of the templates that it uses
// A model may name the same numbers for any number of its parts, so a small file can hold a giant.
inline constexpr std::size_t MODEL_NUMBERS = 4'000'000, MODEL_TEXT_BYTES = 1 << 20;
inline constexpr std::size_t TABLE_ROWS = 20'000, BROKEN_ROWS = 20;
inline constexpr std::size_t UPDATE_FILES = 2000;
inline constexpr std::size_t REWARDS = 1000;  // in one answer: each is saved and announced by itself
}  // namespace Budget
