#pragma once
#include "engine/widgets/Tween.h"

// Changes the scale of its node. In a template one number holds for all axes, and two leave z at 1.
class ScaleTween : public Tween {
public:
    Vec3 from{1, 1, 1}, to{1, 1, 1};

    static ScaleTween& begin(Node& node, Vec3 to, float seconds, Ease ease = Ease::Line, float delay = 0);
    static void describe(Description<ScaleTween>& d);

protected:
    void apply(float t) override;
};
