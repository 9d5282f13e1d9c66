#pragma once
#include "engine/scene/Component.h"

// From here on the hero follows his spline at another pace. On the layer "Marker".
class SplineAcceleration : public Component {
public:
    float acceleration = 0.8f;  // seconds of the spline in one of his
    bool canJump = true;
    void volumeEntered(Volume& other) override;
    static void describe(Description<SplineAcceleration>& d);
};
