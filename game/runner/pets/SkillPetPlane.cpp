#include "game/runner/pets/SkillPetPlane.h"
#include "engine/scene/Description.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include <cmath>

void SkillPetPlane::enabled() {
    initPosition = node().worldPosition() + Vec3{0, height, 0};
    if (Hero::self)
        initPosition = initPosition + RunRoad::wayOn(initPosition, node().ahead(), activeDis);
    state = Hero::self || node().ahead().z >= 0 ? 1 : -1;
    fallTime = 0;
    node().setWorldPosition(initPosition);
    node().setWorldTurn(Turn::towards({0, 0, state}));
}

// It sets out downwards just so fast that it comes to rest at `fallHeight`.
float SkillPetPlane::sunkAt(float seconds) const {
    const float left = max(std::sqrt(-2 * fallHeight / gravity) - seconds, 0.0f);
    return fallHeight + gravity * left * left / 2;
}

void SkillPetPlane::fixedStep(float dt) {
    if (Hero::self && GameConfig::IsGamePause())
        return;
    const float ahead = state * GameConfig::GetEnemyDistance(Hero::self ? Hero::self->node().worldPosition() : initPosition, node().worldPosition());
    if (ahead > exitDis)
        return Recycle();
    const float way = stride(moveSpeed, dt);
    node().turnTo(Turn::towards({0, 0, state}));  // level, whatever its swoop has made of it
    RunRoad::advance(node(), way);
    if (fallTime == 0 && ahead < fallDis)
        return;
    const Vec3 down{0, sunkAt(fallTime + dt) - sunkAt(fallTime), 0};
    node().move(down);
    node().turnTo(Turn::towards(node().ahead() * way + down));
    fallTime += dt;
}

void SkillPetPlane::describe(Description<SkillPetPlane>& d) { FIELDS(d, moveSpeed, height, fallHeight, gravity, activeDis, fallDis, exitDis); }
