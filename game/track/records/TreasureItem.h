#pragma once
#include <string>

// A treasure. Whether the player has ever found it is saved, and each one counts once.
struct TreasureItem {
    std::string id, name, description, imageName;

    int Unlocked() const;  // 1 once it was found
    static void SetUnlockById(const std::string& id);
    static int CurTreasure();  // how many were found
    static void SetCurTreasure(int count);
};
