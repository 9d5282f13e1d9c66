/*
 * Turns contact with the enemy's body into calls on its EnemyManager, chosen by the tag of the
 * other volume: the hero is attacked, a super skill kills outright, and an ordinary skill takes
 * off the current hit damage.
 */
#include "game/enemies/spawned/EnemyBodyTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/runner/GameConfig.h"

void EnemyBodyTrigger::volumeEntered(Volume& other) {
    const Ref<EnemyManager> manager = node().componentAbove<Enemy>()->manager;
    const std::string& tag = other.node().tag;
    // A figure that giveBack has returned to the pool has no manager, so contacts with it are
    // ignored.
    if (!manager)
        return;
    if (tag == Constants::TAG_PLAYERCOLLIDER)
        manager->AttackPlayer();
    else if (tag == Constants::TAG_SUPERSKILL)
        manager->PlayDeadAsSuperSkill();
    else if (tag == Constants::TAG_SKILL)
        manager->OnSkillHurt(GameConfig::GetHitDamage());
}

void EnemyBodyTrigger::describe(Description<EnemyBodyTrigger>& d) { d.plain(); }
