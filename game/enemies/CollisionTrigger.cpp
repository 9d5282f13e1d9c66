#include "game/enemies/CollisionTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/BombEnemy.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"

bool CollisionTrigger::isProtected(bool rushToo) {
    const Hero& hero = *Hero::self;
    return hero.skillManager->IsPlayingSkill() || ItemsFactory::factory->IsItemInvisible() || hero.wingControl->CheckWingType(WING_PROTECTED)
           || (rushToo && hero.wingControl->CheckWingType(WING_RUSH));
}
void CollisionTrigger::useProtection() {
    Hero& hero = *Hero::self;
    if (ItemsFactory::factory->IsItemProtected())
        return ItemsFactory::factory->ClearProtectedItem();
    if (!hero.wingControl->CheckWingType(WING_PROTECTED))
        return;
    hero.wingControl->ReduceWingValue(1);
    hero.modelControl->SetPlayerHurt();
}

void CollisionTrigger::meetBus(EnemyBase& enemy) {
    if (enemy.CheckEnemyDead())
        return;
    enemy.AttackPlayer();
    GameConfig::KillAndCount(enemy);
}

void CollisionTrigger::meetHero(EnemyBase& enemy) {
    const bool bus = RunLevel::self->hasBus();
    if (enemy.CheckEnemyDead())
        return;
    if (isProtected(!bus)) {
        GameConfig::KillAndCount(enemy);
        useProtection();
    } else if (!bus) {
        enemy.AttackPlayer();
        if (enemy.is(typeOf<BombEnemy>))
            enemy.SetState(BombEnemy::STATE_BOMB);
    }
}

void CollisionTrigger::volumeEntered(Volume& other) {
    const Ref<EnemyBase> enemy = node().componentAbove<EnemyBase>();
    const std::string& tag = other.node().tag;
    if (!enemy || !Hero::self)
        return;
    if (tag == Constants::TAG_SCHOOLBUS && RunLevel::self->hasBus())
        meetBus(*enemy);
    else if (tag == Constants::TAG_PLAYERCOLLIDER)
        meetHero(*enemy);
    else if (tag == Constants::TAG_SUPERSKILL || tag == Constants::TAG_FOLLOW)
        GameConfig::KillAndCount(*enemy);
    else if (tag == Constants::TAG_ATTACK && !enemy->CheckEnemyDead() && Hero::self->followMan)
        Hero::self->followMan->PlayAttack();
}
void CollisionTrigger::describe(Description<CollisionTrigger>& d) { d.plain(); }
