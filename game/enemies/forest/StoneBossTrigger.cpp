#include "game/enemies/forest/StoneBossTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/forest/ForestBoss.h"

void StoneBossTrigger::volumeEntered(Volume& other) {
    if (other.node().tag == Constants::TAG_SUPERSKILL)
        node().componentAbove<ForestBoss>()->PlayDeadAsSuperSkill();
}

void StoneBossTrigger::describe(Description<StoneBossTrigger>& d) { d.plain(); }
