#include "game/enemies/BombTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/BombAir.h"
#include "game/runner/Hero.h"
#include "game/runner/skills/SkillManager.h"

void BombTrigger::volumeEntered(Volume& other) {
    const Ref<BombAir> bomb = node().componentAbove<BombAir>();
    Node& striker = other.node();
    if (!bomb || striker.name == Constants::NAME_PLAYER || Hero::self->m_playerState == PlayerState::dead)
        return;
    const std::string& tag = striker.tag;
    const bool hit = tag == Constants::TAG_SUPERSKILL || tag == Constants::TAG_SKILL || tag == Constants::TAG_BULLET;
    if (hit || heroStepsOver() || Hero::self->skillManager->IsPlayingSkill()) {
        if (!bomb->IsLostEffect() && tag == Constants::TAG_SKILL_PET_ATTACK)
            striker.parent()->setActive(false);
        bomb->SetBombDead();
        bomb->SetLostEffect();
    }
    if (bomb->IsLostEffect() || tag != Constants::TAG_PLAYERCOLLIDER)
        return;
    wound();
    bomb->SetBombDead();
}
void BombTrigger::describe(Description<BombTrigger>& d) { d.plain(); }
