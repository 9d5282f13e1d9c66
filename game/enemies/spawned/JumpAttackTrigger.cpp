#include "game/enemies/spawned/JumpAttackTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/Hero.h"

void JumpAttackTrigger::volumeEntered(Volume& other) {
    const Ref<EnemyManager> manager = node().componentAbove<Enemy>()->manager;
    const std::string& tag = other.node().tag;
    if (manager && Hero::self->isEnemyRoadTouchMode && tag != Constants::TAG_ATTACK && tag != Constants::TAG_SKILL)
        manager->isCanJumpAttack = true;
}

void JumpAttackTrigger::describe(Description<JumpAttackTrigger>& d) { d.plain(); }
