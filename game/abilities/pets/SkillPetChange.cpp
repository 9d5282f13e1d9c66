#include "game/abilities/pets/SkillPetChange.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"

void SkillPetChange::OnStart(float seconds) { (Player::self->isEnemyRoadTouchMode ? enemyLevel : giant).OnStart(seconds); }
void SkillPetChange::describe(Description<SkillPetChange>& d) { FIELDS(d, enemyLevel, giant, duration); }
