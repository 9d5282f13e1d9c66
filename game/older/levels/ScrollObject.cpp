#include "game/older/levels/ScrollObject.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Fingers.h"
#include "game/older/levels/LevelNode.h"

void ScrollObject::OnDrag(Vec2 alt) {
    if (!LevelNode::levelUnder(Fingers::current().lastPoint()))
        targetPos.y += alt.y * dragSpeed;
}
void ScrollObject::frameStep(float dt) {
    const Vec3 at = node().localPosition();
    node().setLocalPosition(at + (targetPos - at) * min(moveSpeed * dt, 1.0f));
    if (at.y > 0 || at.y < -maxHight)
        targetPos.y = clamp(targetPos.y, -maxHight, 0.0f);
}

void ScrollObject::describe(Description<ScrollObject>& d) {
    FIELDS(d, maxHight, dragSpeed, moveSpeed);
    MESSAGES(d, OnDrag);
}
