#include "game/track/moving/SnowballTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"

void SnowballTrigger::volumeEntered(Volume& other) {
    const Node& striker = other.node();
    if (Hero::self->m_playerState == PlayerState::dead)
        return;
    if (GameConfig::CheckObstructFly(striker)) {
        if (striker.tag == Constants::TAG_SKILL_PET_ATTACK)
            striker.parent()->setActive(false);
        ObjectPool::self->addObject(node());
    }
    if (striker.tag == Constants::TAG_PLAYERCOLLIDER)
        wound();
}
void SnowballTrigger::describe(Description<SnowballTrigger>& d) { d.plain(); }
