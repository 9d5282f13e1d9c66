#pragma once
#include "engine/sound/Sounds.h"
#include "game/runner/skills/SkillObject.h"

// A coin of the pet's skill in a battle: it flies to its target ever faster and counts there. In a run these
// coins are rows of Coins, like all others.
class PetCoinTrigger : public SkillObject {
public:
    int amount = 1;
    SoundClip coinSound;

    void SetTarget(Point place) { target = place; }
    void enabled() override { startTime = 0; }
    void frameStep(float dt) override;
    static void describe(Description<PetCoinTrigger>& d);

private:
    Point target;
    float startTime = 0;  // seconds of flight
};
