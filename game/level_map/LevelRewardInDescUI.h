#pragma once
#include "engine/scene/Component.h"
class LittleLevelData;

// Three rows, one for each star of a level: what it asks for, and what so many stars bring. Each has a flag,
// which its screen sets. screens/level_map/parts/star_rows
class LevelRewardInDescUI : public Component {
public:
    static constexpr int STARS = 3;
    void show(const LittleLevelData& level, int paidStars);  // without flags; what the first stars brought is marked as paid
    void flag(int star, const char* picture);                // stars count from 1
    void stamp(int star, const char* picture);               // the same, animated, unless it has a flag already
    static void describe(Description<LevelRewardInDescUI>& d);

private:
    Node& part(int star, const char* name) const;
};
