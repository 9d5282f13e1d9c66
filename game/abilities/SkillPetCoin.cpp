#include "game/abilities/SkillPetCoin.h"
#include "engine/scene/Description.h"
#include "game/abilities/PetCoinManager.h"
#include "game/run/Player.h"
#include "game/track/ObjectPool.h"
#include "game/track/pickups/Coins.h"

void SkillPetCoin::enabled() { index = 0; }

void SkillPetCoin::fixedStep(float dt) {
    Player& hero = *Player::self;
    if (hero.CheckGamePause())
        return;
    node().moveToWorld(node().worldPosition() + node().ahead() * (hero.curSpeed + moveSpeed * dt));
    while (index < row) {
        const Point from = index == 0 ? hero.node().worldPosition() : origin;
        if (dot(node().ahead(), node().worldPosition() - from) <= distanceToPlayer + verticalInterval * float(index))
            return;
        layRow();
    }
    hero.petCoinManager->RemoveRewardObject(node());
    if (isNeedRecycle)
        ObjectPool::self->addObject(node());
    else
        node().setActive(false);
}

void SkillPetCoin::layRow() {
    Player& hero = *Player::self;
    if (index == 0) {
        const Point checkpoint = hero.GetEndPosition();
        origin = {checkpoint.x, checkpoint.y + Scale::COIN_CENTRE, hero.node().worldPosition().z};
        coins = Coins::self->newRow();
        hero.petCoinManager->AddPetCoin(coins);
    }
    const Vec3 ahead = node().ahead() * (distanceToPlayer + verticalInterval * float(index));
    for (int i = 0; i < column; ++i)
        Coins::self->lay(coins, origin + (ahead + node().right() * (levelInterval * (float(i) - float(column - 1) / 2))), coinDistance);
    ++index;
}

void SkillPetCoin::describe(Description<SkillPetCoin>& d) {
    FIELDS(d, moveSpeed, row, column, levelInterval, verticalInterval, distanceToPlayer, coinDistance, offset_z);
}
