#include "game/track/moving/SnowRotate.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include <numbers>

void SnowRotate::created() {
    const float radius = node().component<BoxTrigger>()->size.y / 2;
    rotateSpeed = moveSpeed * 90 / (radius * radius * std::numbers::pi_v<float>);
}

void SnowRotate::fixedStep(float dt) {
    if (GameConfig::IsGamePause())
        return;
    model->turnTo(model->localTurn() * Turn::about({-1, 0, 0}, rotateSpeed * dt));
    if (!isScrollBall)
        return;
    node().moveToWorld(node().worldPosition() + node().ahead() * (-moveSpeed * dt));
    if (GameConfig::IsMissPlayer(node().worldPosition()))
        ObjectPool::self->addObject(node());
}

void SnowRotate::describe(Description<SnowRotate>& d) {
    FIELDS(d, moveSpeed);
    d.field("figure", &SnowRotate::model);
}
