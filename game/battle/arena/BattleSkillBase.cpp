/*
 * Describes the common base of the duel's skills, which lists no fields.
 */
#include "game/battle/arena/BattleSkillBase.h"
#include "engine/scene/Description.h"

void BattleSkillBase::describe(Description<BattleSkillBase>& d) { d.plain(); }
