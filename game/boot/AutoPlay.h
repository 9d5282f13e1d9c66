#pragma once
#include "engine/scene/Component.h"

// Steers the hero past what lies ahead: jumps bars, slides below others, and changes to the lane that stays free
// longest. Where fingers strike, he strikes what is nearest. A tester's tool.
class AutoPlay : public Component {
public:
    static void set(bool on);
    void inputStep() override;
    static void describe(Description<AutoPlay>& d);
private:
    void look();
    void learn();
    void strike();
    double lastStrike = 0;             // game time
    float nearest[3] = {};             // of what hurts, in each lane: how far ahead it begins
    int pass[3] = {};                  // how to get by it, a Hazard::Pass
};
