#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;

// Holds a thing in the first pose of its clip until somebody comes by. On the layer "Marker".
class ObstructActiveTrigger : public Component {
public:
    Ref<ClipPlayer> ani;
    void enabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<ObstructActiveTrigger>& d);

private:
    bool isActive = false;
};
