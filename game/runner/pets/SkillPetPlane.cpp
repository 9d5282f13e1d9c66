#include "game/runner/pets/SkillPetPlane.h"
#include "engine/scene/Description.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include <cmath>

void SkillPetPlane::enabled() {
    initPosition = node().worldPosition() + Vec3{0, height, 0};
    if (Hero::self)
        initPosition = initPosition + RunRoad::self->alongRoad(initPosition, activeDis);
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
    const float way = state * stride(moveSpeed, dt);
    Vec3 step = Hero::self ? RunRoad::self->alongRoad(node().worldPosition(), way) : Vec3{0, 0, way};
    if (fallTime > 0 || ahead >= fallDis) {
        step.y += sunkAt(fallTime + dt) - sunkAt(fallTime);
        fallTime += dt;
    }
    node().move(step);
    node().turnTo(Turn::towards(step));
}

void SkillPetPlane::describe(Description<SkillPetPlane>& d) { FIELDS(d, moveSpeed, height, fallHeight, gravity, activeDis, fallDis, exitDis); }
