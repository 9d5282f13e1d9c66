#pragma once
#include <string_view>

// The treasures that the player has ever found: each counts once.
struct TreasureItem {
    static bool Unlocked(std::string_view id);
    static void SetUnlockById(std::string_view id);
    static int CurTreasure();  // how many
};
