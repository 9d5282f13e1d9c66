#include "game/abilities/SkillFireArrow.h"
#include "engine/scene/Description.h"

void SkillFireArrow::describe(Description<SkillFireArrow>& d) { FIELDS(d, rockets); }
