#include "game/events/rules/QuenthVO.h"
#include "engine/scene/Description.h"

void QuenthVO::describe(Description<QuenthVO>& d) {
    d.field("index", &QuenthVO::index).field("BossHP", &QuenthVO::BossHP).field("LastBeatHP", &QuenthVO::LastBeatHP)
        .field("PhysicalNeed", &QuenthVO::PhysicalNeed).field("qteFailAttack", &QuenthVO::qteFailAttack).field("BossComAttack", &QuenthVO::BossComAttack)
        .field("ExpNeed", &QuenthVO::ExpNeed).field("ExpRatBoss", &QuenthVO::ExpRatBoss).field("ExpRatFreak", &QuenthVO::ExpRatFreak)
        .field("strAngryHP", &QuenthVO::strAngryHP).field("ExpRewards", &QuenthVO::ExpRewards);
}
void BossStepConfig::describe(Description<BossStepConfig>& d) {
    d.field("nIndex", &BossStepConfig::nIndex).field("bossLastHp", &BossStepConfig::bossLastHp).field("interval", &BossStepConfig::interval)
        .field("maxEnemyCount", &BossStepConfig::maxEnemyCount).field("strEnemyAttribute", &BossStepConfig::strEnemyAttribute);
}
