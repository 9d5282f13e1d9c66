#include "game/enemies/forest/SmallPlane.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/enemies/forest/StoneBoss.h"
#include "game/enemies/forest/TargetArea.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

static constexpr float SLOWER = 2;

void SmallPlane::SetStartPosition(Point start, bool isSlowly) {
    takeOff(start);
    curTotalTime = totalTime * (isSlowly ? SLOWER : 1);
    ani->node().setActive(true);
    deadEffect->setActive(false);
    isRising = true;
    flyUpTime = ani->restart(flyUpName)->length();
}

// While it rises it keeps up with a boss who moves, and it takes aim at the top.
void SmallPlane::fly(float dt) {
    curTime += dt;
    if (!isRising) {
        collider->setActive(curTime >= attackTime);
        return node().moveToWorld(startPosition + (endPosition - startPosition) * (curTime / curTotalTime));
    }
    if (stoneBoss->isMove)
        startPosition = startPosition + Hero::self->GetForwardDirection() * Hero::self->curSpeed;
    node().moveToWorld(startPosition + Vec3{0, flyHeight * min(curTime / flyUpTime, 1.0f), 0});
    if (curTime < flyUpTime)
        return;
    isRising = false;
    curTime = 0;
    startPosition = node().worldPosition();
    endPosition = RandomPosition(curTotalTime);
    node().lookAt(TargetArea().centre);
    ani->restart(flyForwardName);
}

float SmallPlane::PlayParticles() {
    ClipCues::show(deadEffect);
    return GameConfig::particleTime(*deadEffect);
}

float SmallPlane::burst() {
    ani->node().setActive(false);
    return PlayParticles();
}

void SmallPlane::describe(Description<SmallPlane>& d) { FIELDS(d, flyUpName, flyForwardName, flyHeight, totalTime, attackTime, deadEffect); }
