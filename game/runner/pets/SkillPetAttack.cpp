#include "game/runner/pets/SkillPetAttack.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/basics/RunRoad.h"

void SkillPetAttack::created() {
    for (int i = 1; effect && i < column; ++i)
        Templates::current().copy(*effect, node(), false);
}

void SkillPetAttack::enabled() {
    curDistance = 0;
    for (Node& shot : node().children()) {
        shot.setLocalPosition({});
        shot.setActive(true);
    }
}

void SkillPetAttack::fixedStep(float dt) {
    if (paused())
        return;
    if (curDistance >= maxDistance)
        return Recycle();
    const float step = stride(moveSpeed, dt);
    RunRoad::advance(node(), step);
    curDistance += step;
    const float spacing = levelInterval * min(curDistance / separateDistance, 1.0f);
    float place = -float(node().children().count() - 1) / 2;
    for (Node& shot : node().children())
        shot.moveTo({spacing * place++, 0, 0});
}

void SkillPetAttack::describe(Description<SkillPetAttack>& d) {
    FIELDS(d, effect, column, moveSpeed, separateDistance, maxDistance, levelInterval, skillCount, interval);
}
