#include "game/runner/pets/SkillPetCoin.h"
#include "engine/scene/Description.h"
#include "game/basics/BattleScene.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/items/Coins.h"
#include "game/runner/pets/PetCoinManager.h"
#include "game/runner/pets/PetCoinTrigger.h"

static constexpr Vec3 ABOVE_TARGET{0, 5, 0};
static constexpr float FROM_ANYWHERE = 1e6f;

void SkillPetCoin::enabled() {
    index = 0;
    origin = target = node().worldPosition();
    GameConfig::PlayParticle(&node());
}

void SkillPetCoin::fixedStep(float dt) {
    if (paused())
        return;
    const Ref<Player> hero = Player::self;
    RunRoad::advance(node(), stride(moveSpeed, dt));
    while (index < row) {
        const Point from = hero && index == 0 ? hero->node().worldPosition() : origin;
        if (dot(node().ahead(), node().worldPosition() - from) <= distanceToPlayer + verticalInterval * float(index))
            return;
        layRow();
    }
    if (hero)
        hero->petCoinManager->RemoveRewardObject(node());
    if (isNeedRecycle || !hero)
        Recycle();
    else
        node().setActive(false);
}

void SkillPetCoin::layRow() {
    if (const Ref<Player> hero = Player::self; index == 0 && hero) {
        origin = hero->roadAhead(0) + Vec3{0, Scale::COIN_CENTRE, 0};
        coins = Coins::self->newRow();
        hero->petCoinManager->AddPetCoin(coins);
    } else if (index == 0)
        origin = node().worldPosition();
    const float distance = distanceToPlayer + verticalInterval * float(index);
    const Vec3 ahead = RunRoad::wayOn(origin, node().ahead(), distance);
    for (int i = 0; i < column; ++i)
        layCoin(origin + (ahead + node().right() * (levelInterval * (float(i) - float(column - 1) / 2))));
    ++index;
}

// A hero who stands to fight can't fetch them, and before the holiday boss he never runs on.
void SkillPetCoin::layCoin(Point place) {
    if (const Ref<Player> hero = Player::self)
        return Coins::self->lay(coins, place, hero->stopRunInBossLevel ? FROM_ANYWHERE : coinDistance);
    const Ref<Node> coin = BattleScene::current().getObject("pet_coin");
    if (!coin)
        return;
    coin->setWorldPosition(place);
    coin->component<PetCoinTrigger>()->SetTarget(target + ABOVE_TARGET);
    coin->setActive(true);
}

void SkillPetCoin::describe(Description<SkillPetCoin>& d) {
    FIELDS(d, moveSpeed, row, column, levelInterval, verticalInterval, distanceToPlayer, coinDistance, offset_z);
}
