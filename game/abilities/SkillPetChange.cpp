#include "game/abilities/SkillPetChange.h"
#include "engine/scene/Description.h"

void SkillPetChange::describe(Description<SkillPetChange>& d) { d.field("giant", &SkillPetChange::giant).field("duration", &SkillPetChange::duration); }
