#pragma once
#include "engine/scene/Component.h"

// Steers the hero past what lies ahead, as a practised player does: it looks as far as half a second's run and
// more, prefers a free lane with coins, jumps bars and slides below others. A tester's tool.
class AutoPlay : public Component {
public:
    static void set(bool on);
    void inputStep() override;
    static void describe(Description<AutoPlay>& d);
private:
    void look();
    float nearest[3] = {};             // of what hurts, in each lane: how far ahead it begins
    int pass[3] = {};                  // how to get by it, a Hazard::Pass
};
