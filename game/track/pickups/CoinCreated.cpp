#include "game/track/pickups/CoinCreated.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/world/SplinePath.h"
#include "game/runner/GameControl.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/items/Coins.h"
#include "game/track/RoadData.h"

void CoinCreated::Create(const SplineData& layout) {
    const Ref<SplinePath> path = node().component<SplinePath>();
    path->duration = layout.duration;
    path->setPoints(layout.localPosition, layout.localRotate);
    coinCount = layout.coinCount;
    isFruit = layout.isFruit;
    closeFruit = layout.closeFruit;
    Create();
}

void CoinCreated::Create() { lay(Coins::self->fruitIsDue() ? coinCount / 2 : -1); }

// The path ends one step behind the last coin, so that rows may follow one another evenly.
void CoinCreated::lay(int fruit) {
    takeBack();
    const SplinePath& path = *node().component<SplinePath>();
    row = Coins::self->newRow();
    for (int i = 0; i < coinCount; ++i) {
        const Point place = path.pointAt(float(i) / float(coinCount));
        if (!closeFruit && (isFruit || i == fruit))
            layFruit(place);
        else
            Coins::self->lay(row, place);
    }
}

void CoinCreated::layFruit(Point place) {
    const std::vector<std::string>& names = Player::self->fruitName;
    const Ref<Node> fruit = names.empty() ? Ref<Node>() : GameControl::lay(Random::current().pick(names), place);
    if (!fruit)
        return Coins::self->lay(row, place);
    fruit->setActive(true);
    fruits.push_back(fruit);
}

void CoinCreated::takeBack() {
    if (Coins::self)
        Coins::self->takeBack(row);
    for (const Ref<Node>& fruit : fruits)
        if (fruit && ObjectPool::self)
            ObjectPool::self->addObject(*fruit);
    fruits.clear();
    row = 0;
}
void CoinCreated::disabled() { takeBack(); }
void CoinCreated::Reset() {
    if (Coins::self)
        Coins::self->restartFruit();
}

void CoinCreated::describe(Description<CoinCreated>& d) { FIELDS(d, coinCount, isFruit, closeFruit); }
