#include "game/enemies/bosses/BossTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/fight/RunBoss.h"

void BossTrigger::volumeEntered(Volume& other) {
    RunBoss& boss = *node().componentAbove<RunBoss>();
    const std::string& tag = other.node().tag;
    if (tag == Constants::TAG_SKILL || tag == Constants::TAG_PLAYERCOLLIDER)
        boss.OnSkillHurt();
    else if (tag == Constants::TAG_SUPERSKILL)
        boss.OnMustSkillHurt();
}

void BossTrigger::describe(Description<BossTrigger>& d) { d.plain(); }
