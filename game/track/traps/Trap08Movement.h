#pragma once
#include "game/track/machines/RoadMachine.h"

// Two stones that slide to and fro in step, once a second.
class Trap08Movement : public RoadMachine {
public:
    Ref<Node> lStone, rStone;
    Ref<Node> lStart, lEnd, rStart, rEnd;  // beside the stones, not on them
    static void describe(Description<Trap08Movement>& d);

protected:
    void work(float dt) override;
};
