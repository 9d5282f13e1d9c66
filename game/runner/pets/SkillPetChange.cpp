#include "game/runner/pets/SkillPetChange.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"

void SkillPetChange::OnStart(float seconds) { (Player::self->isEnemyRoadTouchMode ? enemyLevel : giant).OnStart(seconds); }
void SkillPetChange::describe(Description<SkillPetChange>& d) { FIELDS(d, enemyLevel, giant, duration); }
