#pragma once
#include "game/runner/skills/SkillObject.h"

// A skill that comes down in parts, one after another: meteors, bolts. The parts are its node's children, hidden
// at first. A while after the last one the whole object goes back to the pool.
class FireRainManager : public SkillObject {
public:
    float timeInterval = 0.4f;  // seconds before each part
    float duration = 0.5f;      // seconds after the last part

    void PlayFireRain(int index);  // shows that part, its particles from the start
    void enabled() override;
    void disabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<FireRainManager>& d);

private:
    float curTime = 0;
    int fireIndex = 0;  // the next part
};
