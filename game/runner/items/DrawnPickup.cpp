#include "game/runner/items/DrawnPickup.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

void DrawnPickup::enabled() { flight.lie(node().worldPosition()); }
void DrawnPickup::fixedStep(float dt) {
    if (Hero::self->CheckGamePause())
        return;
    if (flight.lies()) {
        PickupPull pull;
        if (!isDrawn(GameConfig::GetEnemyDistance({}, &node()), pull))
            return;
        flight.lie(node().worldPosition());  // its piece of road may have moved it
        flight.pull(pull);
    }
    flight.step(dt);
    node().moveToWorld(flight.place());
}
void DrawnPickup::describe(Description<DrawnPickup>& d) { d.plain(); }
