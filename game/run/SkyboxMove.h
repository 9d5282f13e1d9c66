#pragma once
#include "engine/scene/Component.h"

// The sky goes with whichever camera shows the run.
class SkyboxMove : public Component {
public:
    void SetHeight(float height) { this->height = height; }
    static void describe(Description<SkyboxMove>& d);
private:
    float height = 0;
};
