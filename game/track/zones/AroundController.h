#pragma once
#include "engine/scene/Component.h"

// From here on the camera swings aside, up and back by so much. On the layer "Marker".
class AroundController : public Component {
public:
    float shift = -80, height = 0, distance = 0;
    void volumeEntered(Volume& other) override;
    static void describe(Description<AroundController>& d);
};
