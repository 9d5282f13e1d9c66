#pragma once
#include "game/battle/arena/BattleRoleBase.h"

class enemyBloodPlane;

// The rival of a duel, with the values of ArenaDataManager. He shrinks as he closes in, which makes up for the perspective.
class BattleEnemy : public BattleRoleBase {
public:
    Ref<enemyBloodPlane> blood;
    int attack = 0;

    void SetModelControl(Node& roleTrans, HeroId hero, std::string_view data, Ref<Node> pet) override;
    void OnHurt() override { startShake(); }
    bool OnSelfHurt(int lostBlood, bool isCrit) override;  // a hit on a dead rival is not reported
    void UpdateRateInfo() override;

    void frameStep(float dt) override;
    static void describe(Description<BattleEnemy>& d);

private:
    float depthLeft() const;

    int rate = 0;     // of critical hits, in percent
    float fDiff = 0;  // the depth from his home to his target
};
