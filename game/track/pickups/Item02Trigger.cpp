#include "game/track/pickups/Item02Trigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"

static constexpr float ENERGY = 20;

void Item02Trigger::taken() {
    PlayerAttribute& counts = *Hero::self->attribute;
    counts.SetEnergy(counts.Energy() + ENERGY);
}
void Item02Trigger::describe(Description<Item02Trigger>& d) { d.plain(); }
