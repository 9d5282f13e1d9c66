/*
 * Places a wave as the thunder does and also gives it the target's turn, which sets its direction.
 */
#include "game/battle/arena/BattleSkillWave.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"

void BattleSkillWave::place(Node& object) {
    BattleSkillThunder::place(object);
    object.setWorldTurn(target->worldTurn());
}

void BattleSkillWave::describe(Description<BattleSkillWave>& d) { d.plain(); }
