#include "game/track/pickups/Pickup.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/run/AudioManager.h"
#include "game/run/Player.h"
#include "game/track/Pooled.h"

Node& Pickup::thing() const {
    const Ref<Pooled> lent = node().componentAbove<Pooled>();
    return lent ? lent->node() : node();
}
void Pickup::volumeEntered(Volume& other) {
    if (Player::self->isRestart || !isFor(other.node()))
        return;
    thing().setActive(false);
    AudioManager::PlayOnce(sound);
    Player::self->StartStarEffect();
    taken();
}
void Pickup::describe(Description<Pickup>& d) { FIELDS(d, sound); }
