#include "game/battle/PVECameraFollow.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/battle/BattlePVEManager.h"
#include "game/battle/BattlePlayer.h"

void PVECameraFollow::started() {
    destTargetPos = target->localPosition();
    destTargetRot = target->localTurn();
}

void PVECameraFollow::SetTargetAttribute(float right, float up, float ahead) {
    shift = right;
    height = up;
    distance = ahead;
}

void PVECameraFollow::SetTargetPositionAndRotation(Vec3 pos, Vec3 rot) {
    destTargetPos = pos;
    destTargetRot = Turn::degrees(rot);
}

void PVECameraFollow::lateStep(float dt) {
    const std::vector<Ref<BattlePlayer>>& slots = BattlePVEManager::self->battlePlayer;
    target->setLocalPosition(mix(slots.at(0)->node().localPosition(), slots.at(1)->node().localPosition(), 0.5f) + Vec3{0, hegihtAdd, 0});
    const Point place = node().worldPosition(), targetPos = target->worldPosition() + target->worldTurn() * Vec3{shift, height, distance};
    node().setWorldPosition(place + (targetPos - place) * min(dt * positionDamping, 1.0f));
    node().lookAt(target->worldPosition());
}

void PVECameraFollow::describe(Description<PVECameraFollow>& d) { FIELDS(d, target, shift, height, distance, positionDamping, hegihtAdd); }
