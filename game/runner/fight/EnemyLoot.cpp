#include "game/runner/fight/EnemyLoot.h"
#include "engine/base/Random.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/fight/RoadEnemy.h"

static constexpr int MOST_COINS = 3;
static constexpr int FIRST_TOOL_DRAW = 10;  // of the draws from 0 to 99

Point EnemyLoot::placeIn(const RoadEnemy& enemy) {
    const Ref<Node> part = enemy.normalAttack ? enemy.normalAttack->child(Constants::NAME_COLLIDER) : Ref<Node>();
    const Ref<Volume> volume = part ? part->component<Volume>() : Ref<Volume>();
    if (!volume)
        return enemy.node().worldPosition();
    Random& random = Random::current();
    const Vec3 half = volume->shape().extent();
    return volume->shape().centre + Vec3{random.range(-half.x, half.x), random.range(-half.y, 0.0f), random.range(-half.z, half.z)};
}

void EnemyLoot::dropTool(RoadEnemy& enemy) {
    const ActivityChristmasManager& tree = *ActivityChristmasManager::instance;
    const Point place = placeIn(enemy);
    const int draw = Random::current().range(0, 100);
    using enum ETreeToolType;
    GameConfig::CreateOneTreeTool(draw < tree.TreeToolDispatchRateBucket      ? TreeToolBucket
                                  : draw < tree.TreeToolDispatchRateMagnifier ? TreeToolMagnifier
                                                                              : TreeToolSpade,
                                  place);
}

void EnemyLoot::drop(RoadEnemy& enemy) {
    const Ref<ActivityChristmasManager> tree = ActivityChristmasManager::instance;
    const int draw = Random::current().range(0, 100);
    if (tree && draw >= FIRST_TOOL_DRAW && draw <= FIRST_TOOL_DRAW + tree->TreeToolDropRation)
        return GameConfig::CreateEnemyProp(enemy);
    for (int coins = Random::current().range(1, MOST_COINS + 1); coins > 0; --coins)
        GameConfig::CreateOneCoin(placeIn(enemy));
}
