#include "game/run/EnemyLoot.h"
#include "engine/base/Random.h"
#include "engine/world/Volume.h"
#include "game/enemies/EnemyBase.h"
#include "game/run/Constants.h"
#include "game/run/GameConfig.h"

static constexpr int MOST_COINS = 3;

Point EnemyLoot::placeIn(const EnemyBase& enemy) {
    const Ref<Node> part = enemy.normalAttack ? enemy.normalAttack->child(Constants::NAME_COLLIDER) : Ref<Node>();
    const Ref<Volume> volume = part ? part->component<Volume>() : Ref<Volume>();
    if (!volume)
        return enemy.node().worldPosition();
    Random& random = Random::current();
    const Vec3 half = volume->shape().extent();
    return volume->shape().centre + Vec3{random.range(-half.x, half.x), random.range(-half.y, 0.0f), random.range(-half.z, half.z)};
}

void EnemyLoot::drop(EnemyBase& enemy) {
    for (int coins = Random::current().range(1, MOST_COINS + 1); coins > 0; --coins)
        GameConfig::CreateOneCoin(placeIn(enemy));
}
