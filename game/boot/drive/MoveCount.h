#pragma once
#include "engine/scene/Component.h"

// Counts what the hero does: lane changes, jumps, slides and blows. A tester's tool.
class MoveCount : public Component {
public:
    static int sinceFirstAsked();  // 0 at the first time, from which on it counts
    void fixedStep(float) override;
    static void describe(Description<MoveCount>& d);

private:
    int count = 0;
    bool shifting = false, jumping = false, sliding = false, striking = false;
};
