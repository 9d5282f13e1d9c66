/*
 * Answers for the starting values of both fighters, looks up the zones of the cursor bar and
 * passes the player's attacks on as events. Other code reaches it through `instance`, which is set
 * in created() and not before. The fighters' values come from the class itself, not from the
 * table.
 */
#include "game/battle/rules/ArenaDataManager.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/core/GameEventDispatcher.h"

static const std::vector<ArenaAttackTypeRation> NO_ROWS;

ArenaDataManager::ArenaDataManager() : vecAttackTypeRation("ArenaAttackTypeRation", NO_ROWS, &ArenaAttackTypeRation::nID) {}

void ArenaDataManager::created() {
    instance = this;
    // An empty table is only logged, since GetCursorBackRationVO() falls back to a row of five
    // shares of 0.2.
    if (vecAttackTypeRation.rows().empty())
        logError("Load ArenaAttackTypeRation.xml Error!");
}

int ArenaDataManager::GetArenaData(bool bCampEnemy, EArenaData dataType) const {
    // The camp picks the fighter and the type picks the value: the critical rate is 20 for the
    // enemy and 100 for the player.
    const ArenaFighterVO& fighter = bCampEnemy ? mEnemyFightVO : mMyFightVO;
    switch (dataType) {
    case EArenaData::ARENA_类型_初始血量: return fighter.nBlood;
    case EArenaData::ARENA_类型_战斗力: return fighter.nCombat;
    case EArenaData::ARENA_类型_暴击概率: return fighter.nCritRate;
    // The camps and the two end marks belong to the same enum, and end up here.
    default: return 0;
    }
}

ArenaAttackTypeRation ArenaDataManager::GetCursorBackRationVO(int nID) const {
    if (const Row<ArenaAttackTypeRation> row = vecAttackTypeRation.row(nID))
        return *row;
    logError("Arena -- GetCursorBackRationVO() -- Data Error");
    return {};
}

void ArenaDataManager::SendSkillEffectMsg(BTSkillEvent evt) { GameEventDispatcher::dispatcherEvent(evt); }
void ArenaDataManager::SendArenaAttackMsg(EAttackType AttackType) { GameEventDispatcher::dispatcherEvent(ArenaAttackEvent(AttackType)); }

void ArenaDataManager::describe(Description<ArenaDataManager>& d) { d.plain(); }
void ArenaAttackTypeRation::describe(Description<ArenaAttackTypeRation>& d) {
    FIELDS(d, nID, fRation1_Fail1, fRation2_Comm1, fRation3_Crit, fRation4_Comm2, fRation5_Fail2);
}
