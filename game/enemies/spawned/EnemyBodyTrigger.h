#pragma once
#include "engine/scene/Component.h"

// The body of a spawn-point enemy: it hurts the hero, and skills hurt it.
class EnemyBodyTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<EnemyBodyTrigger>& d);
};
