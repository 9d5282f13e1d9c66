#pragma once
#include "game/run/hero/PlayerPart.h"

// What one sees and hears of the hero's haste: dust at his feet, a cloud where he leaps and where he lands,
// and below a slide, wind that rushes by, stars and a stumble when he is hit, and those that veil him while he is unseen.
class RunEffects : public PlayerPart {
public:
    void frameStep(float dt) override;
    static void describe(Description<RunEffects>& d);

private:
    void stumble(float dt);
    Ref<Node> dust, slide, wind, veil;  // while it is so
    Ref<Node> leap, land, hurt;         // once, some with a sound
    bool wasInAir = false;
    int lastHp = 0;
    float stumbling = 0;  // runs from 1 down to 0
};
