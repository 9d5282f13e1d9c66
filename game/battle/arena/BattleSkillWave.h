#pragma once
#include "game/battle/arena/BattleSkillThunder.h"

// A series like the thunder's, of waves that set out in the direction in which the target looks.
class BattleSkillWave : public BattleSkillThunder {
public:
    static void describe(Description<BattleSkillWave>& d);

private:
    void place(Node& object) override;
};
