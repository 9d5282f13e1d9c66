#include "game/abilities/SkillGiant.h"
#include "engine/scene/Description.h"
#include "game/abilities/ModelControl.h"
#include "game/run/Player.h"

void SkillGiant::OnStart(float seconds) const {
    Player& hero = *Player::self;
    if (!(hero.isEnemyRoadTouchMode ? enemyLevel : obstructLevel).OnStart(seconds))
        return;
    hero.isRoadLocked = true;
    hero.supermanEffect->setActive(false);
    hero.modelControl->PlaySkill();
}

void SkillGiant::describe(Description<SkillGiant>& d) { FIELDS(d, enemyLevel, obstructLevel, duration); }
