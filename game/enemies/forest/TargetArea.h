#pragma once
#include "engine/base/Vec.h"

class Node;

// The box of a node with a BoxTrigger, whether or not that is shown.
struct TargetArea {
    TargetArea();  // round the hero, where the forest bosses aim
    explicit TargetArea(const Node& target);
    Point randomPoint() const;

    Point centre;
    Vec3 half;
};
