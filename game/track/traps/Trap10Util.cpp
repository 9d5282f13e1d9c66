/*
 * Places as TrapUtil does, then resizes.
 */
#include "game/track/traps/Trap10Util.h"
#include "engine/scene/Description.h"

void Trap10Util::Init(std::string_view tag, Node& parent) {
    TrapUtil::Init(tag, parent);
    // Only now, because `put` sets each trap back to scale 1.
    for (const Ref<Node>& trap : traps)
        trap->setLocalScale(localScale);
}
void Trap10Util::describe(Description<Trap10Util>& d) { FIELDS(d, localScale); }
