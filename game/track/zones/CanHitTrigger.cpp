/*
 * Marks where the hero's way of moving changes: it sets whether he can hit, turns him, switches
 * the automatic steering, and may bring on the boss.
 */
#include "game/track/zones/CanHitTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/skills/SkillManager.h"

void CanHitTrigger::enabled() {
    // The path is optional; without one `EnterNavi` gets an empty `spline`.
    if (spline)
        spline->Setup(false);
}

void CanHitTrigger::volumeEntered(Volume&) {
    Player& hero = *Player::self;
    hero.canHit = canHit;
    hero.node().setWorldTurn(node().worldTurn());
    hero.EnterNavi(autoNavigation, spline, shift);
    // Steered by the player, he takes his `skill_y` from the height of this marker.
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
