#pragma once
#include "engine/scene/Component.h"

// An explosion. It is smaller while the hero is a giant: the bombs that he treads down burst between him and the camera.
class Blast : public Component {
public:
    float beforeGiant = 0.55f;  // a share of its size
    void created() override;
    void enabled() override;
    static void describe(Description<Blast>& d);

private:
    Vec3 whole;
};
