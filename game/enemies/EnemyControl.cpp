#include "game/enemies/EnemyControl.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/EnemyBase.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include <algorithm>

static const std::string& nameOf(ECtrlEnemyType type) { return ObjectPool::self->enemys.at(std::size_t(type)); }
static const LevelEnemyAttribute* recordOf(std::string_view name) {
    const LevelAttribute* const level = RunLevel::self->GetLevelAttribute();
    return level ? level->GetEnemyAttribute(name) : nullptr;
}

const EnemyControlInfo* EnemyControl::draw() const {
    const auto hasRecord = [](const EnemyControlInfo& info) { return recordOf(nameOf(info.enemyType)) != nullptr; };
    const bool narrowed = ofLevel && std::ranges::any_of(enemyInfo, hasRecord);
    const auto counts = [&](const EnemyControlInfo& info) { return !narrowed || info.enemyType == ECtrlEnemyType::Type_Bomb || hasRecord(info); };
    int place = Random::current().range(0, int(std::ranges::count_if(enemyInfo, counts)));
    for (const EnemyControlInfo& info : enemyInfo)
        if (counts(info) && place-- == 0)
            return &info;
    return nullptr;
}

Ref<EnemyBase> EnemyControl::take(const std::string& piece, const std::string& group) {
    const EnemyControlInfo* const info = draw();
    if (!info) {
        logError("地图{}障碍{}的怪物个数为0", piece, group);
        return {};
    }
    const Ref<Node> made = ObjectPool::self->getObject(nameOf(info->enemyType));
    const Ref<EnemyBase> found = made ? made->component<EnemyBase>() : Ref<EnemyBase>();
    if (!found)
        return {};
    if (info->enemyType != ECtrlEnemyType::Type_Bomb) {
        if (info->enumType.empty()) {
            logError("地图{}障碍{}的怪物动作组合个数为0", piece, group);
            ObjectPool::self->addObject(*made);
            return {};
        }
        const EnumType& way = Random::current().pick(info->enumType);
        found->SetEnemyEnumType(way.actionType, way.runType);
    }
    showBlood = info->showEnemyBlood;
    if (const LevelEnemyAttribute* const record = recordOf(made->name)) {
        found->actionSpeed = record->actionSpeed;
        found->runSpeed = record->runSpeed;
        found->activeDistance = record->activeDistance;
        found->moveDistance = record->moveDistance;
        found->attackDistance = record->attackDistance;
    }
    return found;
}

void EnemyControl::put(EnemyBase& made, float heroSpeed) {
    made.Reset(node(), heroSpeed, node().localPosition().x, showBlood);
    enemy = &made;
    ClearEnemy();
}

void EnemyControl::ClearEnemy() {
    enemy->clearEnemyInfo = [place = Ref<EnemyControl>(this)] {
        if (place)
            place->enemy = nullptr;
    };
}

void EnemyControl::spawn(const NewRoadInfo& info) {
    const Ref<EnemyBase> made = take(std::string(info.name), node().parent()->name);
    if (!made)
        return;
    if (const LevelEnemyAttribute* const record = recordOf(made->node().name))
        made->SetEnemyAttribute(record->hitpoint, record->attack, record->level);
    else
        made->SetEnemyAttribute(GameConfig::GetMaxHitpoint(info.enemyLevel), GameConfig::GetAttackPower(info.enemyLevel), info.enemyLevel);
    put(*made, Player::self->pace());
    made->holdBack(isActiveStop);
}
void EnemyControl::recycle() {
    if (enemy)
        enemy->Recycle();
}

void EnumType::describe(Description<EnumType>& d) {
    d.field("action", &EnumType::actionType);
    d.field("run", &EnumType::runType);
}
void EnemyControlInfo::describe(Description<EnemyControlInfo>& d) {
    d.field("type", &EnemyControlInfo::enemyType);
    d.field("way", &EnemyControlInfo::enumType);
    d.field("showBlood", &EnemyControlInfo::showEnemyBlood);
}
void EnemyControl::describe(Description<EnemyControl>& d) {
    d.field("enemy", &EnemyControl::enemyInfo);
    FIELDS(d, ofLevel, enemysName, isActiveStop);
}
