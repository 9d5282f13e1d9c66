#include "game/enemies/forest/TreeBossOpen.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include <utility>

void TreeBossOpen::enabled() {
    curTime = totalTime = 0;
    for (const Ref<ClipPlayer>& clips : {bossAni, cameraAni})
        totalTime = max(totalTime, clips->restart(clips->defaultState()->name)->length());
}

void TreeBossOpen::frameStep(float dt) {
    const float speed = GameConfig::IsGamePause() ? 0 : 1;
    bossAni->setSpeed(speed);
    cameraAni->setSpeed(speed);
    curTime += speed * dt;
    if (curTime >= totalTime && OnBossEvent)
        std::exchange(OnBossEvent, {})();
}

void TreeBossOpen::describe(Description<TreeBossOpen>& d) { FIELDS(d, bossAni, cameraAni); }
