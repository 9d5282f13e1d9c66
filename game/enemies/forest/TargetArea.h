#pragma once
#include "engine/base/Vec.h"

// The box round the hero at which the forest bosses aim. It counts whether or not his `bossTarget` is shown.
struct TargetArea {
    TargetArea();
    Point randomPoint() const;

    Point centre;
    Vec3 half;
};
