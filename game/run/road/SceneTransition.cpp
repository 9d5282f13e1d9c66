/*
 * Each time the piece is enabled, hides all its coin groups, then shows one picked at random and
 * calls OnCreate on the coin rows below it; without groups it stops there.
 */
#include "game/run/road/SceneTransition.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/track/pickups/CoinAutoCreated.h"

void SceneTransition::hideCoins() {
    for (const Ref<Node>& group : coinGrounp)
        group->setActive(false);
}

void SceneTransition::enabled() {
    hideCoins();
    if (coinGrounp.empty())
        return;
    Node& group = *Random::current().pick(coinGrounp);
    group.setActive(true);
    group.eachBelow<CoinAutoCreated>([](CoinAutoCreated& row) { row.OnCreate(); });
}

void SceneTransition::describe(Description<SceneTransition>& d) { FIELDS(d, coinGrounp); }
