#pragma once
#include "engine/widgets/Tween.h"

// Rotates its node from one set of Euler angles to another, in degrees. The angles are interpolated as numbers, so from 0
// to 360 about z is a full turn.
class TurnTween : public Tween {
public:
    Vec3 from, to;

    static TurnTween& begin(Node& node, Vec3 to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<TurnTween>& d);

protected:
    void apply(float t) override;
};
