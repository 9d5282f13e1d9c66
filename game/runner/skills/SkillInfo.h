#pragma once
#include "engine/base/Vec.h"

template <class T> class Description;

// How the hero is seen and runs as a giant. The time of ITEM_SHAPECHANGED ends it: Player::ShapeChangedEnd.
struct SkillInfo {
    float shift = 0, height = 0, distance = 0;  // of the camera, beside its usual place
    float duration = 0;                         // seconds; set when it starts
    float playerSpeed = 200, playerHeight = 0;  // how fast he runs; how high his figure stands
    float multiple = 4;                         // times his size
    Vec3 lookPointLocalPosition{9, 22, -8};     // what the camera follows

    bool OnStart(float seconds, bool isFollowMan = false);  // false: he is a giant already, and gets only its camera and speed
    void StartChangeEffect(bool isFollowMan) const;         // on the companion instead of the hero
    static void describe(Description<SkillInfo>& d);
};
