#include "game/enemies/bosses/MinionWave.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyControl.h"
#include "game/runner/ObjectPool.h"
#include <algorithm>

static constexpr float ACTION_SPEED = 100;
static constexpr float ANY_DISTANCE = 5000;  // a minion appears and runs at once, wherever the hero is

void MinionWave::setUp(const std::vector<BossStepConfig>* rows) {
    require(rows && !rows->empty(), "the holiday boss's level has steps");
    curStepConfig = *rows;  // a copy: the table may be replaced during the fight
    enemyList.clear();
    places.clear();
}

void MinionWave::begin(int bossHp) {
    const auto reached = std::ranges::find_if(curStepConfig, [bossHp](const BossStepConfig& row) { return row.bossLastHp <= bossHp; });
    const BossStepConfig& row = reached == curStepConfig.end() ? curStepConfig.back() : *reached;
    if (places.empty() && enemyGroup)
        enemyGroup->eachBelow<EnemyControl>([this](EnemyControl& place) { places.push_back(&place); });
    curEnemyTime = interval = row.interval;  // the first comes at once
    maxEnemyCount = places.empty() ? 0 : row.maxEnemyCount;
    curEnemyCount = 0;
    enemyPosIndex = 0;
}

bool MinionWave::isDue(float dt) {
    if (curEnemyTime >= interval)
        return true;
    curEnemyTime += dt;
    return false;
}

Ref<EnemyControl> MinionWave::nextPlace() {
    if (enemyPosIndex % places.size() == 0)
        Random::current().shuffle(places);
    return places[enemyPosIndex++ % places.size()];
}

void MinionWave::CreateAEnemy(int bossHp) {
    curEnemyTime = 0;
    ++curEnemyCount;
    EnemyControl& place = *nextPlace();
    const Ref<EnemyBase> minion = place.take(enemyGroup->parent()->name, enemyGroup->name);
    if (!minion)
        return;
    strengthen(*minion, bossHp);
    place.put(*minion, 0);
    minion->model->setActive(true);
    enemyList.push_back(minion);
}

void MinionWave::strengthen(EnemyBase& minion, int bossHp) const {
    for (const BossStepConfig& row : curStepConfig)
        for (const BossEnemyInfo& info : row.enemyAttribute) {
            if (row.bossLastHp > bossHp || ObjectPool::self->enemys.at(std::size_t(info.type)) != minion.node().name)
                continue;
            minion.actionSpeed = ACTION_SPEED;
            minion.activeDistance = minion.moveDistance = ANY_DISTANCE;
            minion.runSpeed = info.runSpeed;
            minion.attackDistance = info.attackDis;
            return minion.SetEnemyAttribute(info.hp, info.attack, info.level);
        }
    logError("{}不存在!", minion.node().name);
}

void MinionWave::forgetDead() {
    std::erase_if(enemyList, [](const Ref<EnemyBase>& minion) { return !minion || minion->CheckEnemyDead() || minion->CheckEnemyRecyle(); });
}

void MinionWave::recycleAll() {
    for (const Ref<EnemyBase>& minion : enemyList)
        if (minion)
            minion->Recycle();
    enemyList.clear();
}
