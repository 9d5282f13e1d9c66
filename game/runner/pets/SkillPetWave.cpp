#include "game/runner/pets/SkillPetWave.h"
#include "engine/scene/Description.h"
#include "game/basics/RunRoad.h"
#include <cmath>

void SkillPetWave::enabled() {
    curDistance = angle = 0;
    node().setWorldPosition(node().worldPosition() + (node().ahead() * distanceOffset + node().up() * heightOffset));
    effect->setLocalPosition(effectPlace());
}

void SkillPetWave::fixedStep(float dt) {
    if (paused())
        return;
    if (curDistance >= distance)
        return Recycle();
    const float step = stride(moveSpeed, dt);
    RunRoad::advance(node(), step);
    curDistance += step;
    angle = std::fmod(angle + rotateSpeed * dt, 360.0f);
    effect->moveTo(effectPlace());
}

void SkillPetWave::describe(Description<SkillPetWave>& d) {
    FIELDS(d, target, moveSpeed, distance, heightOffset, distanceOffset, effect, radius, rotateSpeed);
}
