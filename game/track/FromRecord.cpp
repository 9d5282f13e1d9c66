/*
 * Adds no fields of its own; derived classes describe theirs.
 */
#include "game/track/FromRecord.h"
#include "engine/scene/Description.h"

void FromRecord::describe(Description<FromRecord>& d) { d.plain(); }
