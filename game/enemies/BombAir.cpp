/*
 * Carries a bomb from the plane to one of three lanes, and blows it up when the hero is near.
 * OnCreate must set it up after each return from the pool; frameStep then takes it through the
 * fall, the wait on the road and the explosion. curTime serves first as the clock of the fall and
 * then as that of the explosion.
 */
#include "game/enemies/BombAir.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include <cmath>

void BombAir::OnCreate(float height, int lane) {
    curTime = startSpeed = 0;
    fallHeight = height;
    gravity = 2 * height / (totalTime * totalTime);
    roadIndex = lane;
    isDead = isLostEffect = false;
    deadEffect->setActive(false);
    trigger->setActive(true);
    model->setActive(true);
    if (!mark)
        return;
    mark->setActive(true);
    // The landing point: lanes 0, 1 and 2 lie one shift to the left, straight ahead and one shift
    // to the right. Forward it is as far as the bomb flies in totalTime.
    mark->setWorldPosition(node().worldPosition()
                           + (node().right() * (float(roadIndex - 1) * std::abs(Player::self->shiftDistance))
                              + node().ahead() * (moveSpeed * totalTime) - node().up() * height));
}

void BombAir::frameStep(float dt) {
    // Comes before the pause check, so a restart clears bombs even while the game is paused.
    if (!Player::self || Player::self->isRestart || GameConfig::IsMissPlayer(node().worldPosition()))
        return ObjectPool::self->addObject(node());
    if (GameConfig::IsGamePause())
        return;
    // Must come before the fall: SetBombDead sets curTime back to 0, and a dead bomb would start
    // falling again.
    if (isDead) {
        curTime += dt;
        if (curTime >= deadTime)
            ObjectPool::self->addObject(node());
        return;
    }
    if (curTime < totalTime)
        return fall(dt);
    const Player& hero = *Player::self;
    // The distance is negative once he has passed, so it goes off then too.
    if (dot(hero.GetForwardDirection(), node().worldPosition() - hero.node().worldPosition()) <= bombDis)
        SetBombDead();
}

void BombAir::fall(float dt) {
    // Steps are cut to the time left, so they add up to totalTime. The shares of `side` thus make
    // exactly one lane shift, and the drops the full height.
    const float step = min(dt, totalTime - curTime), down = step * startSpeed + 0.5f * gravity * step * step;
    const float side = float(roadIndex - 1) * std::abs(Player::self->shiftDistance) * step / totalTime;
    const Vec3 by = node().ahead() * (step * moveSpeed) - node().up() * down + node().right() * side;
    node().move(by);
    if (mark)
        mark->setWorldPosition(mark->worldPosition() + -by);  // it stays where it is
    startSpeed += step * gravity;
    curTime += dt;
    if (curTime >= totalTime && mark)
        mark->setActive(false);
}

void BombAir::SetBombDead() {
    // A second call would restart the explosion and its clock.
    if (isDead)
        return;
    isDead = true;
    model->setActive(false);
    if (mark)
        mark->setActive(false);
    deadEffect->setActive(true);
    GameConfig::PlayParticle(deadEffect);
    curTime = 0;
    deadTime = GameConfig::particleTime(*deadEffect);
    AudioManager::PlayOnce(deadSound);
}

void BombAir::describe(Description<BombAir>& d) {
    using T = BombAir;
    FIELDS(d, moveSpeed, totalTime, bombDis);
    // The described name differs from the member's, so FIELDS can't be used for it.
    d.field("figure", &T::model);
    FIELDS(d, trigger, deadEffect, mark, deadSound);
}
