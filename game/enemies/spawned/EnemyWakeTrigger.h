#pragma once
#include "engine/scene/Component.h"

// Where the hero wakes a spawn-point enemy.
class EnemyWakeTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<EnemyWakeTrigger>& d);
};
