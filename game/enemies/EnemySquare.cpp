#include "game/enemies/EnemySquare.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyControl.h"

void EnemySquare::hold(const EnemySquareGroup& group, bool held) {
    for (const Ref<Node>& place : group.group)
        if (const Ref<EnemyControl> slot = place ? place->component<EnemyControl>() : Ref<EnemyControl>()) {
            slot->isActiveStop = held;
            if (slot->enemy)
                slot->enemy->holdBack(held);
        }
}

void EnemySquare::SetEnemyModel() {
    if (!isSquenceAppear)
        return;
    for (const EnemySquareGroup& group : enemyGroups)
        hold(group, true);
    curTime = interval;
    groupIndex = 0;
}

void EnemySquare::Logic(float dt) {
    if (!isSquenceAppear || groupIndex >= enemyGroups.size())
        return;
    curTime += dt;
    if (interval > 0 && curTime < interval)
        return;
    curTime = 0;
    do
        hold(enemyGroups[groupIndex++], false);
    while (interval <= 0 && groupIndex < enemyGroups.size());
}

void EnemySquareGroup::describe(Description<EnemySquareGroup>& d) { d.field("places", &EnemySquareGroup::group); }
void EnemySquare::describe(Description<EnemySquare>& d) {
    d.field("group", &EnemySquare::enemyGroups);
    FIELDS(d, interval, isSquenceAppear);
}
