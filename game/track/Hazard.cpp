/*
 * Holds the consequences of a contact, for derived obstacles to choose from: wound the hero, wreck
 * the obstacle, or knock it away. Machine, wreck and flight are looked up above the node at each
 * contact, and any of them may be absent.
 */
#include "game/track/Hazard.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/ObstructManager.h"
#include "game/track/Wreck.h"
#include "game/track/machines/WakingMachine.h"

void Hazard::wound() { Hero::self->wound(); }
void Hazard::crash() const {
    const Ref<ObstructManager> flight = node().componentAbove<ObstructManager>();
    // An obstacle already flying off isn't wrecked as well; one without an ObstructManager still
    // is. The hero is wounded in each case.
    if (const Ref<Wreck> wreck = node().componentAbove<Wreck>(); wreck && !(flight && flight->CheckStartFly()))
        wreck->crash();
    wound();
}
bool Hazard::heroStepsOver() { return ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || Hero::self->wingControl->CheckWingType(WING_RUSH); }
void Hazard::knockAway(Node& striker) const {
    if (!GameConfig::CheckObstructFly(striker))
        return;
    // A machine is dealt with by Dead() alone and never reaches the flight below.
    if (const Ref<WakingMachine> machine = node().componentAbove<WakingMachine>())
        return machine->Dead();
    const Ref<ObstructManager> flight = node().componentAbove<ObstructManager>();
    // An obstacle already in flight doesn't use up another shot.
    if (!flight || flight->CheckStartFly())
        return;
    flight->OnStart();
    // The shot's collider hangs below the shot itself, so the parent is switched off.
    if (striker.tag == Constants::TAG_SKILL_PET_ATTACK && striker.parent())
        striker.parent()->setActive(false);
}
void Hazard::describe(Description<Hazard>& d) { d.plain(); }
