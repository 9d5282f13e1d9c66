#include "game/enemies/bosses/ProtectedBossTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/enemies/bosses/ProtectedBoss.h"
#include "game/runner/Hero.h"
#include "game/runner/skills/SkillManager.h"

void ProtectedBossTrigger::volumeEntered(Volume& other) {
    ProtectedBoss& boss = *node().componentAbove<ProtectedBoss>();
    SkillManager& skills = *Hero::self->skillManager;
    const std::string& tag = other.node().tag;
    if (boss.state() != ProtectedBoss::STATE_ATTACK_1)
        return;
    if (tag == Constants::TAG_SKILL && skills.IsPlayingSkill() && skills.isProtectedBoss) {
        skills.isProtectedBoss = false;
        boss.OnSkillHurt();
    } else if (tag == Constants::TAG_SUPERSKILL)
        boss.OnSkillHurt();
}

void ProtectedBossTrigger::describe(Description<ProtectedBossTrigger>& d) { d.plain(); }
