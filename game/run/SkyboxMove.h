#pragma once
#include "engine/scene/Component.h"

// The sky of a run. As a backdrop it stands around whichever camera shows the run; a level may lift it.
class SkyboxMove : public Component {
public:
    void SetHeight(float height) { node().setLocalPosition({0, height, 0}); }
    static void describe(Description<SkyboxMove>& d);
};
