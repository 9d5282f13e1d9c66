#pragma once
#include "engine/scene/Component.h"

// The boss's losses as numbers that rise and fade. Each new one pushes the older ones up; those that have risen far
// enough are used again.
class DamageNumbers : public Component {
public:
    void GetDamage(int demage);
    void clear();

    void frameStep(float dt) override;
    static void describe(Description<DamageNumbers>& d);

private:
    void putAway(Node& number);

    Ref<Node> DemageContains, DemagePool, DemagePrefab;  // the last two are hidden
    float labMoveSpeed = 50, labReserve = 30, alphaSpeed = 0.5f;
    int labCount = 0;
};
