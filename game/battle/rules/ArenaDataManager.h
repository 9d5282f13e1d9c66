#pragma once
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/battle/rules/BattleEvents.h"

struct ArenaFighterVO {
    int nBlood = 0, nCombat = 0;
    int nCritRate = 0;  // percent
};

// The rival of a duel.
struct ArenaEnemyVO {
    int nEnemyID, nRoleID, nRoleLevel, nWeaponID;  // the hero by his index, the weapon by its tier
    int nWeaponLevel = 1, nWeaponEnchantLevel = 1;
    int nPetID, nPetLevel = 1;
    int scoreAddConfigId = 1, coinAddConfigId = 0, itemtimeAddConfigId = 1, attackAddConfigId = 1, critAddConfigId = 1;

    ArenaEnemyVO(int enemy, int role, int weapon, int level, int pet)
        : nEnemyID(enemy), nRoleID(role), nRoleLevel(level), nWeaponID(weapon), nPetID(pet) {}
};

// One row of the table "ArenaAttackTypeRation": the five zones of a cursor bar, from left to right, as shares of it.
struct ArenaAttackTypeRation {
    int nID = 0;
    float fRation1_Fail1 = 0.2f, fRation2_Comm1 = 0.2f, fRation3_Crit = 0.2f, fRation4_Comm2 = 0.2f, fRation5_Fail2 = 0.2f;
    static void describe(Description<ArenaAttackTypeRation>& d);
};

// The values of a duel's two fighters, and the sender of the player's attacks. It stands in the scenes of the battle and
// of the duel, so screens can tell by `instance` that one of them is loaded.
class ArenaDataManager : public Component {
public:
    static inline Ref<ArenaDataManager> instance;

    ArenaDataManager();
    int GetArenaData(bool bCampEnemy, EArenaData dataType) const;  // 0 for what is no type of value
    ArenaEnemyVO GetEnemyVO() const { return {1, 1, 3, 6, 1}; }
    ArenaAttackTypeRation GetCursorBackRationVO(int nID) const;  // five equal zones if the table lacks it, which is logged
    void SendSkillEffectMsg(BTSkillEvent evt);
    void SendArenaAttackMsg(EAttackType AttackType);

    void created() override;
    static void describe(Description<ArenaDataManager>& d);

private:
    Table<ArenaAttackTypeRation> vecAttackTypeRation;
    ArenaFighterVO mMyFightVO{1000, 50, 100}, mEnemyFightVO{900, 100, 20};
};
