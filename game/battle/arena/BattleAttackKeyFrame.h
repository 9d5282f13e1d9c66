#pragma once
#include <string>
#include <vector>

class ClipPlayer;
template <class T> class Description;

// The frames of an attack's clip at which it hits.
struct BattleAttackKeyFrame {
    std::vector<int> keyFrames;
    int totalFrame = 1;

    std::vector<float> GetKeyFrameTimes(ClipPlayer& ani, const std::string& attackName) const;  // in seconds
    static void describe(Description<BattleAttackKeyFrame>& d);
};
