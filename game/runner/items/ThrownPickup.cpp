#include "game/runner/items/ThrownPickup.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/CoinSweeper.h"
#include "game/runner/items/Coins.h"

void ThrownPickup::ShowCoinEffect(Point place, bool withHit) {
    flight.throwOut(node().worldPosition(), arc);
    if (withHit)
        GameConfig::CreateBloodEffect(place);
}
bool ThrownPickup::isDrawn(float ahead, PickupPull& by) const {
    by = PickupPull::now(magnetRange);
    return by.reaches(ahead);
}
void ThrownPickup::frameStep(float) {
    const Hero& hero = *Hero::self;
    if (flight.thrown() && (hero.m_playerState == PlayerState::dead || hero.isRestart))
        leave();
}

void ThrownPickup::volumeEntered(Volume& other) {
    const Node& collider = other.node();
    if (collider.name == Constants::NAME_PLAYER) {
        Coins::self->ring(node().worldPosition());
        leave();  // first: it is gone whatever it brings
        if (node().tag == Constants::TAG_PROP)
            Hero::self->attribute->AddItemCount(1);
        taken();
    } else if (CoinSweeper::sweeps(collider))
        leave();
}
void ThrownPickup::leave() {
    if (flight.thrown() || node().tag == Constants::TAG_PROP)
        ObjectPool::self->addObject(node());
    else
        node().setActive(false);  // its piece of road takes it back
}
void ThrownPickup::describe(Description<ThrownPickup>& d) {
    FIELDS(d, amount, magnetRange);
    d.field("throw", &ThrownPickup::arc);
}
