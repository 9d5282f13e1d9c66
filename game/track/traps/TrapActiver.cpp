/*
 * Passes any entry on as a message, without asking who entered.
 */
#include "game/track/traps/TrapActiver.h"
#include "engine/scene/Description.h"

void TrapActiver::volumeEntered(Volume&) { trapObject->send("Active"); }
void TrapActiver::describe(Description<TrapActiver>& d) { FIELDS(d, trapObject); }
