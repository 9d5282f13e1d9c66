#include "game/runner/skills/SkillFireArrow.h"
#include "engine/scene/Description.h"

void SkillFireArrow::describe(Description<SkillFireArrow>& d) { FIELDS(d, rockets); }
