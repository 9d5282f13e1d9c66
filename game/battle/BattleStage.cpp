#include "game/battle/BattleStage.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "game/battle/BattleObjectPool.h"
#include "game/battle/BattlePVEManager.h"
#include "game/battle/rules/ArenaDataManager.h"

void BattleStage::SkillFingerHitBoss(Point hitPoint) { BattlePVEManager::self->SkillFingerHitBoss(hitPoint); }
Ref<Node> BattleStage::getObject(std::string_view name) { return BattleObjectPool::self->getObject(name); }
int BattleStage::rivalLevel() { return ArenaDataManager::instance->GetEnemyVO().nRoleLevel; }

void BattleStage::addObject(Node& part) {
    if (const Ref<Node> object = BattleObjectPool::self->objectOf(part))
        BattleObjectPool::self->addObject(*object);
    else
        part.setActive(false);  // a clone in flight, which PVESkillsManager destroys
}

void BattleStage::describe(Description<BattleStage>& d) { FIELDS(d, view); }
