/*
 * Grows a figure to scaleMultiple and keeps it so until its hits are used up. PlaySkill() starts
 * the growth, Logic() advances it, and Reset() brings back scale 1.
 */
#include "game/battle/arena/BattleSkillGiant.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include <cmath>
#include <utility>

static constexpr float NEAR_ENOUGH = 0.01f;

void BattleSkillGiant::PlaySkill(int hits) {
    count = hits;
    curScale = model->localScale().x;
    playSkill = start = true;
}

void BattleSkillGiant::Logic(float dt) {
    if (playSkill && start) {
        // Each frame covers a share of what is left: with speed 4 and dt 0.05 a fifth, so 1
        // becomes 1.2 on the way to 2. The cap keeps a long frame from overshooting. As the steps
        // shrink, the last 0.01 is jumped.
        curScale = mix(curScale, scaleMultiple, min(scaleSpeed * dt, 1.0f));
        start = std::abs(curScale - scaleMultiple) >= NEAR_ENOUGH;
        model->setLocalScale(start ? curScale : scaleMultiple);
    } else if (count == 0)
        Reset();
}

void BattleSkillGiant::Reset() {
    if (std::exchange(playSkill, false))
        model->setLocalScale(1);
}

void BattleSkillGiant::describe(Description<BattleSkillGiant>& d) {
    d.field("figure", &BattleSkillGiant::model);  // "model" in a template means a file
    FIELDS(d, scaleMultiple, scaleSpeed);
}
