#pragma once
#include "engine/scene/Component.h"

// The tip of a shot of ice. It kills the first spawn-point enemy that it meets, and bursts.
class IceTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<IceTrigger>& d);
};
