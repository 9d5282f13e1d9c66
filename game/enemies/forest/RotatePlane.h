#pragma once
#include "engine/scene/Component.h"

class ForestBossStone;

// Spins a part of a thrown stone, and rights it when the stone breaks.
class RotatePlane : public Component {
public:
    void frameStep(float dt) override;
    static void describe(Description<RotatePlane>& d);

private:
    float speed = 0;  // degrees a second
    Ref<ForestBossStone> stone;
};
