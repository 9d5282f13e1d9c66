/*
 * Splits a field at its separator and keeps the readable numbers that reach the lower bound, in
 * their order and with duplicates.
 */
#include "game/core/NumberList.h"
#include "engine/base/Logging.h"
#include <limits>

std::vector<int> numbersOf(std::string_view text, char mark, int least, const char* table, int id, const char* field) {
    // Marks an unreadable entry, so the smallest int itself can't be an entry, whatever `least`
    // is.
    static constexpr int NONE = std::numeric_limits<int>::min();
    std::vector<int> numbers;
    for (const std::string_view part : Parts(text, mark)) {
        const int number = intOf(part, NONE);
        if (number != NONE && number >= least)
            numbers.push_back(number);
        else if (!part.empty())  // a trailing separator is harmless
            logWarning("{}, {}: {} has \"{}\"", table, id, field, part);
    }
    return numbers;
}
