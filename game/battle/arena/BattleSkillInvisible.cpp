/*
 * Hides a figure's clothes until the hits given to PlaySkill() are used up through UpdateCount();
 * Logic() then ends the skill.
 */
#include "game/battle/arena/BattleSkillInvisible.h"
#include "engine/scene/Description.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

void BattleSkillInvisible::PlaySkill(int hits) {
    count = hits;
    playSkill = true;
    modelControl->VisibleClothes(false, false);
}

void BattleSkillInvisible::Logic(float) {
    if (count == 0)
        Reset();
}

void BattleSkillInvisible::Reset() {
    // Logic() comes here in each frame while the count is 0, so the clothes are touched only if
    // the skill was on.
    if (std::exchange(playSkill, false))
        modelControl->VisibleClothes(true, false);
}

void BattleSkillInvisible::describe(Description<BattleSkillInvisible>& d) { FIELDS(d, modelControl); }
