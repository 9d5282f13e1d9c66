/*
 * Describes just the two strings; the lists and events stay out.
 */
#include "game/track/records/PersistValues.h"
#include "engine/scene/Description.h"

void PersistValues::describe(Description<PersistValues>& d) { FIELDS(d, missionItemString, treasureItemString); }
