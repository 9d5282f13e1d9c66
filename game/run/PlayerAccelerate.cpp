#include "game/run/PlayerAccelerate.h"
#include "engine/scene/Description.h"
#include "game/run/Player.h"

void PlayerAccelerate::SetAttribute(float top, float rate, float seconds) {
    if (showEffect)
        return;
    Player& hero = *Player::self;
    maxMutiple = top;
    accelerate = rate;
    duration = seconds;
    accelerateType = Type_Up;
    curTime = 0;
    showEffect = true;
    playerMutiple = hero.playTime;
    deltaMutiple = maxMutiple - playerMutiple;
    hero.isRoadLocked = true;
    if (hero.accelerateEffect)
        hero.accelerateEffect->setActive(true);
}

void PlayerAccelerate::Logic(float dt) {
    if (!showEffect)
        return;
    Player& hero = *Player::self;
    if (accelerateType == Type_Still) {
        if (curTime < duration) {
            curTime += dt;
            return;
        }
        accelerateType = Type_Down;
        curTime = 0;
    }
    curTime += dt;
    const float covered = 0.5f * accelerate * curTime * curTime;
    float more = accelerateType == Type_Up ? covered : max(curTime * deltaMutiple - covered, 0.0f);
    if (accelerateType == Type_Up && more >= deltaMutiple) {
        more = deltaMutiple;
        accelerateType = Type_Still;
        curTime = 0;
    }
    hero.speedMultiple = more + playerMutiple;
    if (accelerateType == Type_Down && more == 0)
        Reset();
}

void PlayerAccelerate::Reset() {
    showEffect = false;
    Player& hero = *Player::self;
    hero.speedMultiple = 1;
    hero.isRoadLocked = false;
    if (hero.accelerateEffect)
        hero.accelerateEffect->setActive(false);
}

void PlayerAccelerate::describe(Description<PlayerAccelerate>& d) { d.plain(); }
