/*
 * Turns the hit frames of an attack's clip into seconds, which a fighter compares with the time
 * since his strike began.
 */
#include "game/battle/arena/BattleAttackKeyFrame.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

std::vector<float> BattleAttackKeyFrame::GetKeyFrameTimes(ClipPlayer& ani, const std::string& attackName) const {
    std::vector<float> times;
    // The times keep the order of keyFrames, which should ascend because strike() walks them with
    // one index. Frame 15 of 30 in a clip of 2 seconds gives 1 second.
    for (const int frame : keyFrames)
        times.push_back(ani.length(attackName) * float(frame) / float(totalFrame));
    return times;
}

void BattleAttackKeyFrame::describe(Description<BattleAttackKeyFrame>& d) { FIELDS(d, keyFrames, totalFrame); }
