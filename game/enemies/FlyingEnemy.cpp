#include "game/enemies/FlyingEnemy.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>
#include <utility>

static constexpr float DEGREES = 180 / 3.14159265f;
static constexpr float FRAMES = 60;  // a second: the circle's speed was set for a step at this rate

void FlyingEnemy::EnemyReset() {
    if (actionType == SINKS)
        node().move({0, flyUpHeight, 0});
    centerPos = node().worldPosition() + playerTrans->ahead() * radius;
    centerRotate = node().worldTurn();
    angle = 0;
    rotateSpeed = radius > 0 ? actionSpeed * DEGREES / (radius * radius) * 0.5f * FRAMES : 0;
    aimedSpeed = playerMoveSpeed;
}

void FlyingEnemy::InitState(int state, int) {
    if (state == STATE_ACTION && std::size_t(actionType) < actionName.size())
        PlayAnimation(actionName[std::size_t(actionType)], true);
}
void FlyingEnemy::StateLogic(int state, float dt) {
    if (state == STATE_ACTION)
        act(dt);
    else if (state == STATE_RUN)
        run(dt);
    else if (state == STATE_ATTACK) {
        openNormalAttack = !standsOnWaveLevel();  // it may strike at the very end of its entrance
        run(dt);
    }
}

void FlyingEnemy::act(float dt) {
    if (circles()) {
        if (ahead() < moveDistance)
            return afterAction();
        return circle(dt, actionType == CIRCLES_BACK);
    }
    const float step = min(dt, animationTime - curTime), way = animationTime > 0 ? step * flyUpHeight / animationTime : 0;
    node().move({0, actionType == RISES ? way : -way, 0});
    curTime += dt;
    if (curTime >= animationTime)
        afterAction();
}

void FlyingEnemy::circle(float dt, bool back) {
    angle = std::fmod(angle + (back ? -rotateSpeed : rotateSpeed) * dt, 360.0f);
    const Vec3 out = centerRotate * (Turn::about({0, 1, 0}, angle) * Vec3{0, 0, 1});
    const Point before = node().worldPosition();
    Point next = centerPos + out * radius;
    next.y = before.y;
    const Vec3 way = next - before;
    node().setWorldPosition(next);
    if (length(way) > 0)
        face(normalised(way));
}

void FlyingEnemy::run(float dt) {
    if (CheckRunStand())
        return;
    if (sweeps())
        return circle(dt, runType == SWEEPS_LEFT);
    if (runType == MEETS)
        aimAnew();
    advance(dt * runSpeed);
}

void FlyingEnemy::aimAnew() {
    const Hero& hero = *Hero::self;
    const float speed = ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) ? hero.playerSpeed
                        : hero.wingControl->CheckWingType(WING_RUSH)             ? hero.wingControl->rushSpeed
                                                                                 : playerMoveSpeed;
    if (std::exchange(aimedSpeed, speed) != speed)
        SetColliderPoint(*playerTrans, 0, speed);
}

void FlyingEnemy::describe(Description<FlyingEnemy>& d) { FIELDS(d, actionName, flyUpHeight, radius); }
