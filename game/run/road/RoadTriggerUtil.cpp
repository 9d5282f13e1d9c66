/*
 * Marks a road piece as used when its end marker, recognised by its tag, is entered, and switches
 * the marker's volume back on whenever the component is enabled.
 */
#include "game/run/road/RoadTriggerUtil.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/run/road/RoadUtil.h"

void RoadTriggerUtil::enabled() {
    if (const Ref<Volume> volume = node().component<Volume>())
        volume->switchOn(true);
}
void RoadTriggerUtil::volumeEntered(Volume&) {
    if (const Ref<RoadUtil> piece = node().tag == Constants::TAG_END ? node().componentAbove<RoadUtil>() : Ref<RoadUtil>())
        piece->isRoadUsed = true;
}
void RoadTriggerUtil::describe(Description<RoadTriggerUtil>& d) { d.plain(); }
