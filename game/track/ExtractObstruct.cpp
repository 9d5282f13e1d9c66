/*
 * Describes obstructConfig under the name "group", which differs from the member's; collectPoint
 * isn't described.
 */
#include "game/track/ExtractObstruct.h"
#include "game/track/ObjectUtil.h"
#include "engine/scene/Description.h"

void ExtractObstruct::Create(ObjectUtil&, int) {}
void ExtractObstruct::Recycle() {}
void ExtractObstruct::describe(Description<ExtractObstruct>& d) { d.field("group", &ExtractObstruct::obstructConfig); }
