/*
 * Hands the entering volume unchanged to the marker's own handler, which judges it; `trigger` must
 * be set.
 */
#include "game/track/chase/ChaseListener.h"
#include "engine/scene/Description.h"
#include "game/track/chase/ChaseTrigger.h"

void ChaseListener::volumeEntered(Volume& other) { trigger->volumeEntered(other); }

void ChaseListener::describe(Description<ChaseListener>& d) { FIELDS(d, trigger); }
