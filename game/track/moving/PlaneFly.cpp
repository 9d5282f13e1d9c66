#include "game/track/moving/PlaneFly.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

void PlaneFly::created() {
    startPos = node().localPosition();
    startRotate = node().localTurn();
}
void PlaneFly::enabled() {
    node().setLocalPosition(startPos);
    node().setLocalTurn(startRotate);
    isPlaneFly = false;
}
void PlaneFly::OnStartFly() {
    if (isPlaneFly)
        return;
    isPlaneFly = true;
    node().lookAt(endTrans->worldPosition());
}
void PlaneFly::fixedStep(float dt) {
    if (!isPlaneFly || !Hero::self || Hero::self->CheckGamePause())
        return;
    node().moveToWorld(node().worldPosition() + node().ahead() * (speed * dt));
    isPlaneFly = !GameConfig::IsMissPlayer(node().worldPosition());
}
void PlaneFly::describe(Description<PlaneFly>& d) { FIELDS(d, endTrans, speed); }
