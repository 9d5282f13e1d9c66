#include "game/enemies/bosses/BossStoneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/bosses/BossStone.h"
#include "game/runner/Hero.h"
#include "game/runner/company/SchoolBus.h"

void BossStoneTrigger::volumeEntered(Volume& other) {
    BossStone& stone = *node().componentAbove<BossStone>();
    const Node& met = other.node();
    const bool isHero = met.name == Constants::NAME_PLAYER;
    if (stone.CheckDead() || !(isHero || met.tag == Constants::TAG_SKILL || met.tag == Constants::TAG_SUPERSKILL))
        return;
    stone.OnHurt();
    if (isHero && Hero::self->wound())
        Hero::self->schoolBus->dent();
}

void BossStoneTrigger::describe(Description<BossStoneTrigger>& d) { d.plain(); }
