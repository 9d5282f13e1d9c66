/*
 * Sets the size anew at each enabling, from the scale stored at creation. Scaling the current size
 * instead would shrink a reused blast again, 0.55 to about 0.3.
 */
#include "game/track/Blast.h"
#include "engine/scene/Description.h"
#include "game/runner/items/ItemsFactory.h"

void Blast::created() { whole = node().localScale(); }
void Blast::enabled() {
    const bool giant = ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED);
    node().setLocalScale(whole * (giant ? beforeGiant : 1));
}

void Blast::describe(Description<Blast>& d) { FIELDS(d, beforeGiant); }
