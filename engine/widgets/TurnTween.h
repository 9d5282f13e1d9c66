#pragma once
#include "engine/widgets/Tween.h"

// Turns its node from one set of angles to another, in degrees. It goes the way the numbers say:
// from 0 to 360 about z is a whole turn.
class TurnTween : public Tween {
public:
    Vec3 from, to;

    static TurnTween& begin(Node& node, Vec3 to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<TurnTween>& d);

protected:
    void apply(float t) override;
};
