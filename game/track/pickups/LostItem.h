#pragma once
#include <string_view>

// What a level may drop on its road, by the numbers in the level table's `lostType`: five rune stones and the edition's find.
struct LostItem {
    static constexpr int FIRST_STONE = 17, EDITION_FIND = 22;

    // Its name in the pool; empty for any other number.
    static constexpr std::string_view nameOf(int lostType) {
        constexpr std::string_view NAMES[] = {"cyanfushi", "greendfushi", "bluefushi", "redfushi", "yellowdfushi", "drop_icon_yarrow"};
        return lostType >= FIRST_STONE && lostType <= EDITION_FIND ? NAMES[lostType - FIRST_STONE] : std::string_view();
    }
};
