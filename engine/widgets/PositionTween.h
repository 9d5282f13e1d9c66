#pragma once
#include "engine/widgets/Tween.h"

// Moves its node from one local position to another.
class PositionTween : public Tween {
public:
    Vec3 from, to;
    bool inWorld = false;  // `from` and `to` are world positions

    static PositionTween& begin(Node& node, Vec3 to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static PositionTween& beginInWorld(Node& node, Point to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<PositionTween>& d);

protected:
    void apply(float t) override;
};
