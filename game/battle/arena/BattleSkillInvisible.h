#pragma once
#include "game/battle/arena/BattleSkillBase.h"

class ModelControl;

// Makes a fighter see-through for a number of hits.
class BattleSkillInvisible : public BattleSkillBase {
public:
    void PlaySkill(int hits);
    void UpdateCount() { count -= count > 0; }  // one hit is used
    void Logic(float dt) override;
    void Reset() override;
    static void describe(Description<BattleSkillInvisible>& d);

private:
    Ref<ModelControl> modelControl;
    int count = 0;
};
