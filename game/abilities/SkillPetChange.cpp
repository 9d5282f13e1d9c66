#include "game/abilities/SkillPetChange.h"
#include "engine/scene/Description.h"

void SkillPetChange::OnStart(float) {}
void SkillPetChange::describe(Description<SkillPetChange>& d) { d.field("duration", &SkillPetChange::duration); }
