#pragma once
#include "game/runner/PlayerPart.h"

// The effects around the running hero: dust at his feet and below a slide, a cloud where he leaps and lands, wind that
// grows with his speed, stars and a stumble when he is hit, light when he is back after a revival or steps out of the mech, and
// a veil while a skill makes him invisible.
class RunEffects : public PlayerPart {
public:
    void frameStep(float dt) override;
    static void describe(Description<RunEffects>& d);

private:
    void stumble(float dt);
    void blow(float speed);
    Ref<Node> dust, slide, wind, veil;        // shown while they apply
    Ref<Node> leap, land, hurt, death, back;  // played once, some with a sound
    bool wasInAir = false, wasDead = false, wasBlinking = false, wasInMech = false;
    int lastHp = 0, lastJumps = 0;
    float stumbling = 0;  // runs from 1 down to 0
};
