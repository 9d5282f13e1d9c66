#pragma once
#include "engine/scene/Component.h"

// Spikes that rise from the ground and sink again, by the clock: all of them together.
class SpineTrapControl : public Component {
public:
    void fixedStep(float dt) override;
    static void describe(Description<SpineTrapControl>& d);
};
