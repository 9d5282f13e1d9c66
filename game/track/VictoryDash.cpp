/*
 * Speeds the hero up, step by step, once the level is completed and while the game isn't paused.
 */
#include "game/track/VictoryDash.h"
#include "engine/scene/Description.h"
#include "game/run/LevelManager.h"
#include "game/run/Player.h"

void VictoryDash::fixedStep(float dt) {
    Player& hero = *Player::self;
    // The cap also works downwards: a hero already faster than `speed` is set to it at once.
    if (LevelManager::self->IsCompleted() && !hero.CheckGamePause())
        hero.m_moveSpeed = min(hero.m_moveSpeed + acceleration * dt, speed);
}

void VictoryDash::describe(Description<VictoryDash>& d) { FIELDS(d, speed, acceleration); }
