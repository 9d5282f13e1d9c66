#include "game/track/pickups/FruitCoin.h"
#include "engine/scene/Description.h"

bool FruitCoin::isDrawn(float, PickupPull& by) const {
    by = PickupPull::now(magnetRange, ignoreMagnet);
    return by.reaches(node().worldPosition());
}
void FruitCoin::describe(Description<FruitCoin>& d) { FIELDS(d, magnetRange, ignoreMagnet); }
