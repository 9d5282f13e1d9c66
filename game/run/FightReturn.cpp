#include "game/run/FightReturn.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAccelerate.h"
#include <cmath>

void FightReturn::frameStep(float dt) {
    Player& h = hero();
    if (!h.returnsToFight || h.CheckGamePause())
        return;
    if (h.playerAccelerate->CheckEffect()) {  // it sets the same factor
        h.returnsToFight = false;
        return;
    }
    const float next = GameConfig::nearestEnemy();
    const bool near = next < meets || !std::isfinite(next) || level().IsCompleted();  // a forest boss has no others beside him
    h.speedMultiple = clamp(h.speedMultiple + (near ? -acceleration : acceleration) * dt, 1.0f, hurry);
    h.returnsToFight = !near || h.speedMultiple > 1;
}
void FightReturn::describe(Description<FightReturn>& d) { FIELDS(d, hurry, acceleration, meets); }
