#pragma once
#include "engine/scene/Component.h"

// The sky of a run. It is drawn as a backdrop, always centred on the active camera. A level may raise it.
class SkyboxMove : public Component {
public:
    void SetHeight(float height) { node().setLocalPosition({0, height, 0}); }
    static void describe(Description<SkyboxMove>& d);
};
