#pragma once
#include "engine/scene/Component.h"

class ClipPlayer;
class EnemyParticleDead;

// The ways in which a spawn-point enemy vanishes.
class EnemyDeadMode : public Component {
public:
    Ref<ClipPlayer> groundAniDead;  // optional: plays before `groundDead`
    Ref<EnemyParticleDead> groundDead, jumpDead;

    void hide();
    static void describe(Description<EnemyDeadMode>& d);
};
