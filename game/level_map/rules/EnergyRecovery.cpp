/*
 * Ties LevelEnergy to the game: created() restores the saved state and steps once, so that time
 * since the last save counts at once, and from then on changes of the item Physical are passed on.
 */
#include "game/level_map/rules/EnergyRecovery.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"

Ref<EnergyRecovery> EnergyRecovery::instance;

void EnergyRecovery::created() {
    instance = this;
    // The member was first built with the default gap. Building it anew brings in StatardTimeGap,
    // and must come before restore(), which fills it.
    energy = LevelEnergy(StatardTimeGap);
    energy.restore();
    energy.step();
    GameEventDispatcher::addListener(this, &EnergyRecovery::OnItemChange);
}
void EnergyRecovery::OnItemChange(ItemCountChangeEvent& event) {
    if (event.itemId == ItemID::Physical)
        energy.changed();
}

void EnergyRecovery::describe(Description<EnergyRecovery>& d) { FIELDS(d, StatardTimeGap); }
