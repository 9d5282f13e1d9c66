#include "game/track/moving/SnowballMoveTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"
#include "game/track/moving/SnowRotate.h"
#include <utility>

void SnowballMoveTrigger::enabled() {
    const SnowBallData* const data = std::exchange(snow, nullptr);
    if (!data)
        return;
    node().setLocalPosition(data->movePosition);
    for (const SnowBallParam& each : data->snowBallParam)
        if (const Ref<Node> ball = ObjectPool::self->getObject(each.snowName)) {
            ball->setParent(*node().parent());
            ball->setLocalPosition(data->movePosition + each.offset);
            ball->setLocalDegrees(each.localRotate);
            ball->setActive(true);
            ball->component<SnowRotate>()->moveSpeed = each.speed;
        }
}
void SnowballMoveTrigger::disabled() {
    node().parent()->eachBelow<SnowRotate>([](SnowRotate& ball) { ObjectPool::self->addObject(ball.node()); });
}
void SnowballMoveTrigger::volumeEntered(Volume&) {
    node().parent()->eachBelow<SnowRotate>([](SnowRotate& ball) { ball.isScrollBall = true; });
}
void SnowballMoveTrigger::describe(Description<SnowballMoveTrigger>& d) { d.plain(); }
