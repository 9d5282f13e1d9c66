#pragma once
#include "engine/sound/Sounds.h"
#include "game/runner/skills/SkillObject.h"

// What is seen and heard of a skill: a sound each time it is shown, and clips and particles below it that wait
// while the run stands still.
class SkillEffect : public SkillObject {
public:
    SoundClip sound;
    void enabled() override;
    void lateStep(float dt) override;
    static void describe(Description<SkillEffect>& d);

private:
    void freeze(bool frozen);
    bool isFrozen = false;
};
