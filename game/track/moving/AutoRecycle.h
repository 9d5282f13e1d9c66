#pragma once
#include "engine/scene/Component.h"

// Returns its node to the pool when the hero has left it behind, earlier than its piece of road would.
class AutoRecycle : public Component {
public:
    float distance = -60;  // ahead of him
    void frameStep(float dt) override;
    static void describe(Description<AutoRecycle>& d);
};
