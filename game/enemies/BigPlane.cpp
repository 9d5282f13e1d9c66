/*
 * Flies the bomber ahead of the hero and lays its bombs. Each fixed step moves it, measures its
 * lead and then starts it, lets it drop or returns it to the pool. Its speed is added to the
 * hero's, so it gains on him at the same rate however fast he runs.
 */
#include "game/enemies/BigPlane.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/enemies/BombAir.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <array>

static constexpr float OUT_OF_SIGHT = 1500;

// The same object comes back from the pool, so the progress of its last flight must go.
void BigPlane::enabled() {
    isCreate = false;
    bombIndex = 0;
}

float BigPlane::heroSpeed() const {
    const Player& hero = *Player::self;
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        return hero.playerSpeed;
    if (hero.wingControl->CheckWingType(WING_RUSH))
        return hero.wingControl->rushSpeed;
    // The two factors add their gains instead of multiplying: 1.2 and 1.5 give 1.7, not 1.8.
    return hero.GetMoveSpeed() * (hero.playTime + hero.speedMultiple - 1);
}

void BigPlane::fixedStep(float dt) {
    if (Player::self && Player::self->isRestart)
        return ObjectPool::self->addObject(node());
    if (GameConfig::IsGamePause())
        return;
    node().move(node().ahead() * (dt * (heroSpeed() + (bombIndex < bombRange.size() ? moveSpeed : exitSpeed))));
    const Player& hero = *Player::self;
    // Measured along the hero's direction, so an offset to the side doesn't count.
    const float lead = dot(hero.GetForwardDirection(), node().worldPosition() - hero.node().worldPosition());
    if (!isCreate)
        isCreate = lead >= maxDistance;
    else if (lead >= OUT_OF_SIGHT)
        ObjectPool::self->addObject(node());
    else if (bombIndex < bombRange.size() && (bombIndex == 0 || length(node().worldPosition() - prePosition) >= interval))
        drop();
}

void BigPlane::drop() {
    prePosition = node().worldPosition();
    // The index moves on even if the drop fails below, so a bad entry is skipped and not tried
    // again at every step.
    const BombRange& now = bombRange[bombIndex++];
    int count = Random::current().range(now.range.min, now.range.max);
    // `lanes` may point into this array, so it must live as long as the loop below.
    std::array drawn{0, 1, 2};
    std::span<const int> lanes = now.roadIndex;
    if (lanes.empty()) {
        Random::current().shuffle(drawn);
        lanes = drawn;
        count = min(count, int(drawn.size()));
    }
    // Only a list of given lanes can be too short: a count of 3 for two lanes lays no bomb at all.
    if (count > int(lanes.size())) {
        logError("Create bomb error!");
        return;
    }
    for (int i = 0; i < count; ++i) {
        const Ref<Node> bomb = GameControl::lay(Constants::LANE_BOMB, node().worldPosition(), node().worldTurn());
        if (!bomb)
            return;
        bomb->setActive(true);
        bomb->component<BombAir>()->OnCreate(height, lanes[std::size_t(i)]);
    }
}

void BigPlane::describe(Description<BigPlane>& d) { FIELDS(d, moveSpeed, exitSpeed, maxDistance, interval, height); }
