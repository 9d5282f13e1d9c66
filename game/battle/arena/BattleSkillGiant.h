#pragma once
#include "game/battle/arena/BattleSkillBase.h"

// Makes a fighter grow for a number of hits.
class BattleSkillGiant : public BattleSkillBase {
public:
    void PlaySkill(int hits);
    void UpdateCount() { count -= count > 0; }  // one hit is used
    void Logic(float dt) override;
    void Reset() override;
    static void describe(Description<BattleSkillGiant>& d);

private:
    Ref<Node> model;
    float scaleMultiple = 2, scaleSpeed = 4;
    int count = 0;
    float curScale = 1;
    bool start = false;  // he is still growing
};
