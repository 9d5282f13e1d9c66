#include "game/enemies/forest/MissileTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/enemies/forest/BossMissile.h"
#include "game/run/Constants.h"

void MissileTrigger::volumeEntered(Volume& other) {
    BossMissile& missile = *node().componentAbove<BossMissile>();
    const Node& met = other.node();
    if (met.tag == Constants::TAG_SUPERSKILL || met.tag == Constants::TAG_SKILL)
        missile.PlayDeadAsSuperSkill();
    else if (met.name == Constants::NAME_PLAYER)
        missile.hitHero();
}

void MissileTrigger::describe(Description<MissileTrigger>& d) { d.plain(); }
