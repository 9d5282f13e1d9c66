#pragma once
#include "game/abilities/SkillInfo.h"
#include "game/track/pickups/Pickup.h"

// Makes a giant of the hero, whom nothing stops.
class ChangeItemTrigger : public Pickup {
public:
    SkillInfo giant;
    float duration = 6;  // seconds
    static void describe(Description<ChangeItemTrigger>& d);

protected:
    void taken() override { giant.OnStart(duration); }
};
