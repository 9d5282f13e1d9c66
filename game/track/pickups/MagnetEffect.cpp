#include "game/track/pickups/MagnetEffect.h"
#include "engine/scene/Description.h"

bool MagnetEffect::isDrawn(float ahead, PickupPull& by) const {
    by = PickupPull::anyway();
    return ahead <= distance;
}
void MagnetEffect::describe(Description<MagnetEffect>& d) { FIELDS(d, distance); }
