#pragma once
#include <string>
template <class T> class Description;

// A chapter of the map, from the table "biglevel".
struct BigLevelData {
    static constexpr int TYPE_NORMAL = 0, TYPE_ACTIVITY = 1;
    int levelID = 0;  // 1, 2, 3 … without a gap
    std::string levelName;
    int levelState = 0;  // a LockState; the map looks at its levels instead
    int type = TYPE_NORMAL;
    static void describe(Description<BigLevelData>& d);
};
