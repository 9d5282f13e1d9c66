#include "game/enemies/forest/BossMissile.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/StoneBoss.h"
#include "game/enemies/forest/TargetArea.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

static constexpr int HURTS_DOUBLE = 4;  // from this enemy level on

void BossMissile::takeOff(Point start) {
    startPosition = start;
    curTime = 0;
    moveToPlayer = true;
    isDead = false;
    collider->setActive(false);
}

Point BossMissile::RandomPosition(float seconds) const {
    const Hero& hero = *Hero::self;
    const TargetArea area;
    const Point point = area.randomPoint();
    const Vec3 ahead = hero.GetForwardDirection();
    const float lead = stoneBoss->isMove ? seconds * Player::self->pace() : 0;
    return point + ahead * (lead - dot(ahead, point - area.centre));
}

void BossMissile::fixedStep(float dt) {
    const Hero& hero = *Hero::self;
    if (!moveToPlayer || hero.CheckGamePauseWithoutPlayerDead())
        return;
    if (isDead) {
        if (stoneBoss->isMove)
            node().move(hero.GetForwardDirection() * hero.curSpeed);
        if ((deadTime -= dt) <= 0)
            Invisible();
    } else if (hero.superSkillStatus == 0) {
        fly(dt);
        if (GameConfig::IsMissPlayer(node().worldPosition()))
            Invisible();
    }
}

void BossMissile::Invisible() {
    if (std::exchange(moveToPlayer, false) && ObjectPool::self)
        ObjectPool::self->addObject(node());
}

void BossMissile::meet(const Node& other) {
    if (other.tag == Constants::TAG_SUPERSKILL)
        PlayDeadAsSuperSkill();
    else if (other.name == Constants::NAME_PLAYER)
        hitHero();
}

void BossMissile::hitHero() {
    Hero& hero = *Hero::self;
    if (isDead || hero.superSkillStatus > 0 || stoneBoss->CheckDead())
        return;
    Invisible();
    hero.attribute->AddLostEnemy(1);
    hero.wound(EnemyRunState::self->enemyLevel >= HURTS_DOUBLE ? 2 : 1);
}

void BossMissile::Dead(bool needSound) {
    if (std::exchange(isDead, true))
        return;
    collider->setActive(false);
    deadTime = burst();
    if (!needSound)
        return;
    Hero::self->modelControl->HitSound();
    Hero::self->attack();
}

void BossMissile::describe(Description<BossMissile>& d) { FIELDS(d, ani, collider); }
