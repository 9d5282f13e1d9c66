#pragma once
#include "engine/scene/Component.h"

// Plays as an attentive player would: steers the hero past what lies ahead and after the coins, jumps bars and slides below
// others. Where fingers strike, it strikes the nearest enemy, no faster than a finger does. A tester's tool.
class AutoPlay : public Component {
public:
    static void set(bool on);
    void inputStep() override;
    static void describe(Description<AutoPlay>& d);

private:
    void steer();
    void learn();
    void strike();
    double lastStrike = 0;  // game time
};
