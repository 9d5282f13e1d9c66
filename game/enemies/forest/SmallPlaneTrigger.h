#pragma once
#include "engine/scene/Component.h"

// On the volume of a small plane: it hits the hero, and skills shoot it down.
class SmallPlaneTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SmallPlaneTrigger>& d);
};
