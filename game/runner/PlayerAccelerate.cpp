#include "game/runner/PlayerAccelerate.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"

void PlayerAccelerate::SetAttribute(float top, float rate, float seconds) {
    if (speedUp.running())
        return;
    Player& hero = *Player::self;
    speedUp.start(hero.playTime, top, rate, seconds);
    hero.laneLocks.hold(LaneLock::SpeedUp);
    if (hero.accelerateEffect)
        hero.accelerateEffect->setActive(true);
}

void PlayerAccelerate::Logic(float dt) {
    if (!speedUp.running())
        return;
    Player::self->speedMultiple = speedUp.step(dt);
    if (!speedUp.running())
        Reset();
}

void PlayerAccelerate::Reset() {
    speedUp.stop();
    Player& hero = *Player::self;
    hero.speedMultiple = 1;
    hero.laneLocks.release(LaneLock::SpeedUp);
    if (hero.accelerateEffect)
        hero.accelerateEffect->setActive(false);
}

void PlayerAccelerate::describe(Description<PlayerAccelerate>& d) { d.plain(); }
