/*
 * Drops the figure from `height` above its resting place and opens it to blows once it has landed.
 * Reset hides it at the top, OnStart lets it go and frameStep moves it. OnStart leaves the clock
 * alone, so Reset has to come first.
 */
#include "game/enemies/spawned/EnemyAppear.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"

void EnemyAppear::OnStart() {
    model->setActive(true);
    isAppearEnd = false;
}

void EnemyAppear::Reset() {
    curTime = 0;
    model->setLocalPosition(initPos + Vec3{0, height, 0});
    normalAttack->setActive(false);
    disabled();
}

void EnemyAppear::disabled() {
    isAppearEnd = true;
    model->setActive(false);
}

void EnemyAppear::frameStep(float dt) {
    if (isAppearEnd || GameConfig::IsGamePause())
        return;
    curTime += dt;
    // Worked out from the whole time since the start; with height 30, startSpeed 0 and gravity -60
    // it lands after one second.
    const float above = height + startSpeed * curTime + gravity * curTime * curTime / 2;
    model->setLocalPosition(initPos + Vec3{0, max(above, 0.0f), 0});
    isAppearEnd = above <= 0;
    normalAttack->setActive(isAppearEnd);
}

void EnemyAppear::describe(Description<EnemyAppear>& d) {
    d.field("figure", &EnemyAppear::model);  // "model" in a template means a file
    FIELDS(d, normalAttack, height, startSpeed, gravity);
}
