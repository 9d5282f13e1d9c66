#include "game/track/ObstructManager.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include <utility>

static constexpr float RISE = 0.25f;                    // for each unit ahead
static constexpr float SHRINK = 1.2f, SMALLEST = 0.5f;  // share lost in a second; of its size

void ObstructManager::OnStart() {
    const Node& hero = Player::self->node();
    startFly = true;
    direction = hero.ahead() + hero.up() * RISE;
    size = node().localScale();
    AudioManager::PlayOnce(clip);
}

void ObstructManager::fixedStep(float dt) {
    if (!startFly || !Player::self || Player::self->CheckGamePauseWithoutPlayerDead())
        return;
    const Player& hero = *Player::self;
    node().moveToWorld(node().worldPosition() + (direction * (speed * dt) + hero.node().ahead() * hero.curSpeed));
    node().setLocalScale(node().localScale() * (1 - SHRINK * dt));
    if (node().localScale().x < SMALLEST * size.x)
        ObjectPool::self->addObject(node());
}

// A piece of road may take its obstacle back in the middle of the flight. The next borrower needs it in full size.
void ObstructManager::disabled() {
    if (std::exchange(startFly, false))
        node().setLocalScale(size);
}

void ObstructManager::describe(Description<ObstructManager>& d) { FIELDS(d, speed, clip); }
