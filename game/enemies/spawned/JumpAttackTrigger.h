#pragma once
#include "engine/scene/Component.h"

// From here on a spawn-point enemy is open to a jump attack.
class JumpAttackTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<JumpAttackTrigger>& d);
};
