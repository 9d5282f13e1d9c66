#pragma once
#include "engine/scene/Component.h"

class StubControl;

// The catch that holds a stump: it snaps when the hero passes, once each time it is shown. On the layer "Marker".
class StubTrigger : public Component {
public:
    Ref<StubControl> stubController;
    Vec3 targetPos{0, 0.3f, 0};  // the place to which it snaps, from its parent's origin
    void enabled() override;
    void volumeEntered(Volume& other) override;
    void fixedStep(float dt) override;
    static void describe(Description<StubTrigger>& d);

private:
    bool actived = false;
    float progress = 0;
};
