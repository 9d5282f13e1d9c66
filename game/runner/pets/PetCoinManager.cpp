#include "game/runner/pets/PetCoinManager.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/items/Coins.h"

void PetCoinManager::RemoveRewardObject(Node& carrier) {
    std::erase_if(carriers, [&](const Ref<Node>& each) { return each.get() == &carrier; });
}
void PetCoinManager::Logic(float) {
    std::erase_if(rows, [](int row) { return !Coins::self->has(row); });
}
void PetCoinManager::Reset() {
    for (const int row : rows)
        Coins::self->takeBack(row);
    for (const Ref<Node>& carrier : carriers)
        if (carrier)
            ObjectPool::self->addObject(*carrier);
    rows.clear();
    carriers.clear();
}
void PetCoinManager::describe(Description<PetCoinManager>& d) { d.plain(); }
