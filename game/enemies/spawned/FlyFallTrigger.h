#pragma once
#include "engine/scene/Component.h"

// Once the hero is this close to a spawn-point enemy, no blow throws it up any more.
class FlyFallTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<FlyFallTrigger>& d);
};
