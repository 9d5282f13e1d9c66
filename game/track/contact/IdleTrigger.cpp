/*
 * Passes each entry upwards as a message; the node needs a parent.
 */
#include "game/track/contact/IdleTrigger.h"
#include "engine/scene/Description.h"

void IdleTrigger::volumeEntered(Volume&) { node().parent()->send("Active"); }
void IdleTrigger::describe(Description<IdleTrigger>& d) { d.plain(); }
