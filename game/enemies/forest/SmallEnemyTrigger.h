#pragma once
#include "engine/scene/Component.h"

// On a runner's volume: skills kill it.
class SmallEnemyTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SmallEnemyTrigger>& d);
};
