#include "game/runner/figure/MountControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/fight/RoadEnemy.h"
#include "game/runner/figure/Bullet.h"

void MountControl::enabled() {
    bulletIndex = 0;
    bulletCount = curBulletCount = 0;
    for (const BulletInfo& muzzle : bullets)
        muzzle.effect->setActive(false);
}

void MountControl::disabled() {
    for (const Ref<Bullet>& shot : bulletList)
        if (shot)
            shot->node().destroy();
    bulletList.clear();
}

bool MountControl::OnStart(int count, float between) {
    bulletCount = count;
    curBulletCount = 0;
    curTime = interval = between;
    return inPlay();
}

void MountControl::Fire() {
    BulletInfo& muzzle = bullets.at(bulletIndex++ % bullets.size());
    muzzle.curTime = 0;
    muzzle.effect->setActive(true);
    GameConfig::PlayParticle(muzzle.effect);
    const Ref<Node> shot = Templates::current().copy(*bullet, *GameControl::self->items, false);
    shot->setWorldPosition(muzzle.bulletTrans->worldPosition());
    shot->setWorldTurn(muzzle.bulletTrans->worldTurn());
    shot->setActive(true);
    bulletList.push_back(shot->component<Bullet>());
    bulletList.back()->FindNearestEnemy();
}

bool MountControl::fly(Bullet& shot, float dt) const {
    const Point place = shot.node().worldPosition();
    const Ref<RoadEnemy> target = shot.enemy;
    if (target && (target->CheckEnemyDead() || target->CheckEnemyRecyle() || !target->CheckEnemyActive()))
        return false;
    if (target)
        shot.node().moveToWorld(place + (target->node().worldPosition() - place) * min(dt * bulletTime, 1.0f));
    else
        RunRoad::advance(shot.node(), bulletSpeed * dt);
    return GameConfig::GetEnemyDistance(nullptr, &shot.node()) < maxDistance;
}

void MountControl::Logic(float dt) {
    if (!inPlay())
        return;
    if (!CheckPlayOver() && (curTime += dt) >= interval) {
        curTime = 0;
        ++curBulletCount;
        Fire();
    }
    std::erase_if(bulletList, [&](const Ref<Bullet>& shot) {
        if (shot && !fly(*shot, dt))
            shot->node().destroy();
        return !shot;
    });
    for (BulletInfo& muzzle : bullets)
        if (muzzle.effect->active() && (muzzle.curTime += dt) >= muzzle.effectTime)
            muzzle.effect->setActive(false);
}

void BulletInfo::describe(Description<BulletInfo>& d) { FIELDS(d, bulletTrans, effect, effectTime); }

void MountControl::describe(Description<MountControl>& d) { FIELDS(d, bullet, bullets, bulletTime, bulletSpeed, maxDistance); }
