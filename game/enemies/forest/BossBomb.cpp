#include "game/enemies/forest/BossBomb.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/enemies/forest/StoneBoss.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/skills/SkillManager.h"

void BossBomb::SetStartPosition(Point start) {
    takeOff(start);
    const Node& hero = Hero::self->node();
    const Vec3 ahead = Hero::self->GetForwardDirection();
    const float side = dot(start - hero.worldPosition(), hero.right()) > 0 ? -1.0f : 1.0f;
    const float lead = stoneBoss->isMove ? totalTime * Player::self->pace() : 0;
    const Point end = hero.worldPosition() + hero.right() * (side * landing.x) + Vec3{0, landing.y, 0} + ahead * (landing.z + lead);
    way = end - start;
    ani->node().setActive(true);
    bombEffect->setActive(false);
}

void BossBomb::fly(float dt) {
    curTime += dt;
    collider->setActive(curTime >= attackTime);
    node().moveToWorld(startPosition + way * (curTime / totalTime));
    if (curTime >= totalTime)
        Dead(false);
}

void BossBomb::OnSwipe(bool, Point) {
    if (CheckDead())
        return;
    Dead(false);
    if (!Hero::self->skillManager->IsPlayingSkill())
        hurtHero();
}

float BossBomb::burst() {
    ani->node().setActive(false);
    AudioManager::PlayOnce(deadSound);
    ClipCues::show(bombEffect);
    return GameConfig::particleTime(*bombEffect);
}

void BossBomb::describe(Description<BossBomb>& d) { FIELDS(d, bombEffect, deadSound, totalTime, attackTime, landing); }
