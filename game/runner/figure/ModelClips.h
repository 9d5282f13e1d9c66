#pragma once
#include "game/basics/SideValue.h"
#include <string>
#include <vector>

// The clips and sounds of a hero's figure, by what he does. There is one weapon tier more than weapons: 0 is without.
// A list by tier has one name for each; a list of variants has several such rows one after another, and
// one row is drawn each time.
struct ModelClips {
    std::vector<std::string> runName, attackName, selectedName, standName, turnLeftName, turnRightName, deadName;  // by tier
    std::vector<std::string> jumpName, jumpGroundName, slipeName, randomRunName;                                   // variants
    std::string skillName, flyStartName, flyName, flyGroundName, changeName, changeStayName, speedUpName, winName;
    std::string standAttackName, qteName, failedName, selectName;
    int flyKeyFrame = 0, flyTotalFrame = 0;  // of the landing from a flight: the feet touch the road
    KeyFrame selectedKeyFrame;               // of the entrance pose
    float jumpTime = 0;

    // Nodes below "Music" in the scene. An empty name is silence.
    std::string hitWallSoundName, slideSoundName, fallSoundName, runSoundName, attackSoundName, skillSoundName;
    std::string hitSoundName, changeSoundName, winSoundName;
};
