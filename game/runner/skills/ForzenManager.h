#pragma once
#include "game/runner/skills/SkillObject.h"

// A part of a skill that hides itself after a while, with whatever strikes below it.
class ForzenManager : public SkillObject {
public:
    float duration = 1;                          // seconds
    void Recycle() { node().setActive(false); }  // only this part; the skill goes on
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<ForzenManager>& d);

private:
    float curTime = 0;
};
