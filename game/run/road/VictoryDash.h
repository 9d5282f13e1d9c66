#pragma once
#include "engine/scene/Component.h"

// Stands on the exit door and speeds the hero up once the level is won, so that the empty road to the door takes seconds
// at any level's pace. The next level's set-up gives him his own speed back.
class VictoryDash : public Component {
public:
    float speed = 420;         // units a second
    float acceleration = 380;  // units a second, each second
    void fixedStep(float dt) override;
    static void describe(Description<VictoryDash>& d);
};
