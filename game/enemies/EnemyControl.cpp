#include "game/enemies/EnemyControl.h"
#include "game/enemies/EnemyBase.h"
#include "engine/scene/Description.h"

void EnemyControl::spawn(const NewRoadInfo&) {}
void EnemyControl::recycle() { if (enemy) enemy->Recycle(); }
void EnumType::describe(Description<EnumType>& d) { d.field("action", &EnumType::actionType).field("run", &EnumType::runType); }
void EnemyControlInfo::describe(Description<EnemyControlInfo>& d) {
    d.field("type", &EnemyControlInfo::enemyType).field("way", &EnemyControlInfo::enumType).field("showBlood", &EnemyControlInfo::showEnemyBlood);
}
void EnemyControl::describe(Description<EnemyControl>& d) {
    d.field("enemy", &EnemyControl::enemyInfo).field("isActiveStop", &EnemyControl::isActiveStop);
}
