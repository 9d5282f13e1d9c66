#include "game/runner/pets/PetCoinTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioControl.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"

static constexpr float ARRIVED = 1;

void PetCoinTrigger::frameStep(float dt) {
    startTime += dt;
    const Point place = node().worldPosition();
    node().setWorldPosition(place + (target - place) * min(startTime, 1.0f));
    if (length(target - node().worldPosition()) > ARRIVED)
        return;
    Recycle();
    if (AudioControl::self)
        AudioControl::self->PlaySound(coinSound);
    GameDataManager::addVal(G_DataType::Coin_Collection, amount);
}

void PetCoinTrigger::describe(Description<PetCoinTrigger>& d) { FIELDS(d, amount, coinSound); }
