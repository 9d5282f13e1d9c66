#pragma once
#include "game/battle/arena/BattleSkillBase.h"

// A series of strikes from the battle's pool at one place. The first comes at once; the skill is over when the last has
// gone back to the pool.
class BattleSkillThunder : public BattleSkillBase {
public:
    void PlaySkill(std::string_view name, int count, float seconds);
    void AddObject();
    void Logic(float dt) override;
    void Reset() override;
    static void describe(Description<BattleSkillThunder>& d);

protected:
    virtual void place(Node& object);

    Ref<Node> target;

private:
    std::string skillName;
    int skillCount = 0;  // strikes left
    float interval = 0, curTime = 0;
    std::vector<Ref<Node>> list;
};
