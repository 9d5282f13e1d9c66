#include "game/track/pickups/Pickup.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/AudioManager.h"
#include "game/runner/Player.h"

void Pickup::volumeEntered(Volume& other) {
    if (Player::self->isRestart || !isFor(other.node()))
        return;
    AudioManager::PlayOnce(sound);
    Player::self->StartStarEffect();
    taken();
    leave();
}
void Pickup::describe(Description<Pickup>& d) { FIELDS(d, sound); }
