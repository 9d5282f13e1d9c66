#include "game/runner/skills/SkillTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/fight/RoadEnemy.h"

void SkillTrigger::volumeEntered(Volume& other) {
    const Ref<RoadEnemy> enemy = other.node().name == Constants::NAME_HERO_COLLIDER ? other.node().componentAbove<RoadEnemy>() : Ref<RoadEnemy>();
    if (!enemy || enemy->CheckEnemyDead() || !node().shown())
        return;
    if (node().tag == Constants::TAG_SKILL_PET_ATTACK)
        node().parent()->setActive(false);
    else if (node().tag == Constants::TAG_BULLET && enemy->CheckRunStand())
        return;
    GameConfig::KillAndCount(*enemy);
}

void SkillTrigger::describe(Description<SkillTrigger>& d) { d.plain(); }
