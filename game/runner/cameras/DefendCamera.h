#pragma once
#include "engine/base/Vec.h"
#include "game/runner/PlayerPart.h"

// Where the hero holds his ground, nothing moves the camera, and a minute may pass in one picture. So it slowly comes nearer to
// his enemies, and the last ones are the largest. When he leaves his post it returns.
class DefendCamera : public PlayerPart {
public:
    Vec3 offsets;                      // aside, up and back, at its nearest
    float narrower = 0;                // degrees that it sees less then
    float comes = 30, returns = 0.8f;  // seconds
    void fixedStep(float dt) override;
    static void describe(Description<DefendCamera>& d);

private:
    float near = 0;  // 0: as usual, 1: at its nearest
};
