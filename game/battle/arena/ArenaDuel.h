#pragma once
#include "engine/scene/Component.h"

class ArenaDuelUI;
class BattleEnemy;
class BattleRoleBase;
class BattleSkillGiant;
class BattleSkillInvisible;
class BattleSkillThunder;
class enemyBlood;

// Plays the duel of the arena's scene: the player's hero and the rival take turns until one of them has no blood left.
// Nobody steers it, and nothing is won.
class ArenaDuel : public Component {
public:
    static inline Ref<ArenaDuel> self;
    int ownBlood() const;
    int rivalBlood() const;
    bool isOver() const { return over; }

    void created() override { self = this; }
    void started() override;
    void frameStep(float dt) override;
    void removed() override;
    static void describe(Description<ArenaDuel>& d);

private:
    Routine fight();
    Routine heroTurn(int round);
    Routine rivalTurn();
    Routine cast(BattleSkillThunder& series, const char* effect);
    void hitRival(int strength);
    void showLoss(int blood, bool isSelf, bool isCrit);

    Ref<BattleRoleBase> hero;
    Ref<BattleEnemy> rival;
    Ref<BattleSkillGiant> giant;
    Ref<BattleSkillInvisible> invisible;
    Ref<BattleSkillThunder> thunder, wave;
    Ref<ArenaDuelUI> display;
    Ref<enemyBlood> heroBar;
    bool over = false;
};
