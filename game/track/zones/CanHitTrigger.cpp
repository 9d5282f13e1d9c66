#include "game/track/zones/CanHitTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Player.h"
#include "game/track/ObjectPool.h"
#include "game/track/SchoolBus.h"

void CanHitTrigger::enabled() {
    if (spline)
        spline->Setup(false);
}

void CanHitTrigger::volumeEntered(Volume&) {
    Player& hero = *Player::self;
    hero.canHit = canHit;
    hero.node().setWorldTurn(node().worldTurn());
    hero.EnterNavi(autoNavigation, spline, shift);
    if (!autoNavigation)
        hero.skill_y = float(node().worldPosition().y);
    else if (const Ref<smoothfollow> camera = smoothfollow::self)
        camera->SetTarget({0, camera->placeTarget().y, camera->placeTarget().z});
    if (isProtectedBoss)
        callBoss();
}

void CanHitTrigger::callBoss() {
    ObjectPool::self->bossQTE->setActive(true);
    Player::self->schoolBus->InitBoss();
    Player::self->skillManager->Reset();
}

void CanHitTrigger::describe(Description<CanHitTrigger>& d) { FIELDS(d, canHit, autoNavigation, spline, shift); }
