#include "game/enemies/forest/SmallEnemyTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/forest/SmallEnemy.h"

void SmallEnemyTrigger::volumeEntered(Volume& other) {
    if (other.node().tag == Constants::TAG_SUPERSKILL)
        node().componentAbove<SmallEnemy>()->PlayDeadAsSuperSkill();
}

void SmallEnemyTrigger::describe(Description<SmallEnemyTrigger>& d) { d.plain(); }
