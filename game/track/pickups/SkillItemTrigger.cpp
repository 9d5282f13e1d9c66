#include "game/track/pickups/SkillItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/skills/SkillManager.h"
#include <utility>

bool SkillItemTrigger::isFor(const Node&) const { return !RunLevel::self->IsWaveDefendLevel(); }

void SkillItemTrigger::taken() {
    Hero::self->skillManager->Reset();
    if (animationId >= 0 && std::exchange(RunLevel::self->isSkillTutorial, false))
        showCloseUp(false, skillType % 2);
    else
        releaseAtOnce();
}

void SkillItemTrigger::ReleaseSkill() {
    if (Hero::self->skillManager->ReleaseFound(skillType))
        GameConfig::gameInterface->PlaySkillSound(skillType);
}

void SkillItemTrigger::describe(Description<SkillItemTrigger>& d) { FIELDS(d, skillType); }
