#include "game/abilities/skills/SkillItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/run/GameConfig.h"
#include "game/run/LevelManager.h"
#include "game/run/hero/Player.h"
#include <utility>

bool SkillItemTrigger::isFor(const Node&) const { return !LevelManager::self->IsWaveDefendLevel(); }

void SkillItemTrigger::taken() {
    Player::self->skillManager->Reset();
    if (animationId >= 0 && std::exchange(LevelManager::self->isSkillTutorial, false))
        showCloseUp(false, skillType % 2);
    else
        releaseAtOnce();
}

void SkillItemTrigger::ReleaseSkill() {
    if (Player::self->skillManager->ReleaseFound(skillType))
        GameConfig::gameInterface->PlaySkillSound(skillType);
}

void SkillItemTrigger::describe(Description<SkillItemTrigger>& d) { FIELDS(d, skillType); }
