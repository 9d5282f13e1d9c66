#include "game/abilities/pets/SkillPetChange.h"
#include "engine/scene/Description.h"

void SkillPetChange::describe(Description<SkillPetChange>& d) { FIELDS(d, giant, duration); }
