/*
 * Eases a node towards a target that drags shift, and corrects the target once the node itself has
 * passed a limit.
 */
#include "game/level_map/decorations/ModelLevelDrag.h"
#include "engine/scene/Description.h"

void ModelLevelDrag::frameStep(float dt) {
    // Capped at 1, so a slow frame can't overshoot the target.
    const Vec3 at = mix(changeObj->localPosition(), targetPos, min(moveSpeed * dt, 1.0f));
    changeObj->setLocalPosition(at);
    if (at.y > 0)
        targetPos.y = 0;
    else if (at.y < -maxHight)
        targetPos.y = -maxHight;
}
void ModelLevelDrag::describe(Description<ModelLevelDrag>& d) {
    FIELDS(d, dragSpeed, moveSpeed, maxHight, changeObj);
    MESSAGES(d, OnDrag);
}
