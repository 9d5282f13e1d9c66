#pragma once
#include "game/track/machines/RoadMachine.h"

class StubControl;

// The catch that holds a stump: it snaps when the hero passes, once each time it is shown. On the layer "Marker".
class StubTrigger : public RoadMachine {
public:
    Ref<StubControl> stubController;
    Vec3 targetPos{0, 0.3f, 0};  // the place to which it snaps, from its parent's origin
    void enabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<StubTrigger>& d);

protected:
    void work(float dt) override;

private:
    bool actived = false;
    float progress = 0;
};
