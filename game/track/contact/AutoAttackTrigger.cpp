/*
 * Calls the hero's attack at each entry, whatever entered, as long as openAutoAttack is set.
 */
#include "game/track/contact/AutoAttackTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"

void AutoAttackTrigger::volumeEntered(Volume&) {
    if (Player::self->openAutoAttack)
        Player::self->attack();
}
void AutoAttackTrigger::describe(Description<AutoAttackTrigger>& d) { d.plain(); }
