/*
 * Switches a bar between its low and high look.
 */
#include "game/track/traps/Trap01Trigger.h"
#include "engine/scene/Description.h"

// Also run by `enabled`, so a height set beforehand shows as soon as the bar does.
void Trap01Trigger::SetHigh(bool flag) {
    isHigh = flag;
    for (const Ref<Node>& part : lowLook)
        part->setActive(!isHigh);
    for (const Ref<Node>& part : highLook)
        part->setActive(isHigh);
}
void Trap01Trigger::describe(Description<Trap01Trigger>& d) { FIELDS(d, isHigh, lowLook, highLook); }
