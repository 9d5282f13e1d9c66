#pragma once
#include "engine/scene/Component.h"

// In the tunnel between two places of the endless run: where the hero is quite inside, the new place's light comes.
class LoadResourceTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<LoadResourceTrigger>& d);
};
