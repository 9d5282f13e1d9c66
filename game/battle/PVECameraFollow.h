#pragma once
#include "engine/base/Vec.h"
#include "engine/scene/Component.h"

// Keeps the battle's camera on the heroes. Its look target stays above the middle of their two slots, and the camera
// eases towards a point that is set off from the target.
class PVECameraFollow : public Component {
public:
    float hegihtAdd = 0;  // of the target above the heroes
    Vec3 destTargetPos;   // as the target was at the start, or as last set; neither steers the camera
    Turn destTargetRot;

    void SetTargetAttribute(float shift, float height, float distance);
    void SetTargetPositionAndRotation(Vec3 pos, Vec3 rot);

    void started() override;
    void lateStep(float dt) override;
    static void describe(Description<PVECameraFollow>& d);

private:
    Ref<Node> target;                           // beside the slots
    float shift = 0, height = 0, distance = 0;  // along the target's axes: right, up, ahead
    float positionDamping = 3;                  // the share of the remaining way that it goes in a second
};
