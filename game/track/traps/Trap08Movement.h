#pragma once
#include "engine/scene/Component.h"

// Two stones that slide to and fro in step, once a second.
class Trap08Movement : public Component {
public:
    Ref<Node> lStone, rStone;
    Ref<Node> lStart, lEnd, rStart, rEnd;  // beside the stones, not on them
    void fixedStep(float dt) override;
    static void describe(Description<Trap08Movement>& d);
};
