#include "game/enemies/forest/RotatePlane.h"
#include "engine/scene/Description.h"
#include "game/enemies/forest/ForestBossStone.h"
#include "game/runner/GameConfig.h"

static constexpr Vec3 BROKEN{0, -50, 0};

void RotatePlane::frameStep(float dt) {
    if (stone->CheckDead())
        node().setLocalDegrees(BROKEN);
    else if (!GameConfig::IsGamePause())
        node().setLocalTurn(node().localTurn() * Turn::about({1, 0, 0}, speed * dt));
}

void RotatePlane::describe(Description<RotatePlane>& d) { FIELDS(d, speed, stone); }
