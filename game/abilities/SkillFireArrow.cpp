#include "game/abilities/SkillFireArrow.h"
#include "engine/scene/Description.h"

void SkillFireArrow::describe(Description<SkillFireArrow>& d) { d.field("rockets", &SkillFireArrow::rockets); }
