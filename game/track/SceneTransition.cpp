#include "game/track/SceneTransition.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/track/pickups/CoinAutoCreated.h"

void SceneTransition::enabled() {
    const int chosen = Random::current().range(0, int(coinGrounp.size()));
    for (int i = 0; i < int(coinGrounp.size()); ++i)
        coinGrounp[std::size_t(i)]->setActive(i == chosen);
    if (!coinGrounp.empty())
        coinGrounp[std::size_t(chosen)]->eachBelow<CoinAutoCreated>([](CoinAutoCreated& row) { row.OnCreate(); });
}
void SceneTransition::describe(Description<SceneTransition>& d) { FIELDS(d, coinGrounp); }
