#include "game/runner/skills/SkillGiant.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"

void SkillGiant::OnStart(float seconds, bool isFollowMan) {
    Player& hero = *Player::self;
    if (!(hero.isEnemyRoadTouchMode ? enemyLevel : obstructLevel).OnStart(seconds, isFollowMan) || isFollowMan)
        return;
    hero.laneLocks.hold(LaneLock::Giant);
    hero.supermanEffect->setActive(false);
    hero.modelControl->StopChangeSound();  // the skill has a sound of its own
    hero.modelControl->PlaySkill();
}

void SkillGiant::describe(Description<SkillGiant>& d) { FIELDS(d, enemyLevel, obstructLevel, duration); }
