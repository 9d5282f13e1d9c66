#pragma once
#include "engine/scene/Component.h"

// Counts as missed, and hides, once the hero has left it behind.
class MissItem : public Component {
public:
    void frameStep(float dt) override;
    static void describe(Description<MissItem>& d);
};
