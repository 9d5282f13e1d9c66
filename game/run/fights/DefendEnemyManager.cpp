#include "game/run/fights/DefendEnemyManager.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/enemies/EnemyBase.h"
#include "game/enemies/EnemyControl.h"
#include "game/run/LevelManager.h"
#include "game/run/road/MapManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/WaveDefend.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <numeric>

void DefendEnemyManager::enabled() {
    enemyList.clear();
    startGame = false;
    createEnemyCount = 0;
}
void DefendEnemyManager::disabled() {
    for (const Ref<EnemyBase>& enemy : enemyList)
        if (enemy)
            enemy->Recycle();
    enemyList.clear();
}

void DefendEnemyManager::OnStart(int maxCount, int schedule, int totalCount) {
    startGame = true;
    createEnemyCount = 0;
    ResetEnemyPos();
    curStoneInfo = nullptr;
    if (schedule >= 0) {
        curStoneInfo = &stoneInfo.at(std::size_t(schedule));
        curStoneInfo->Reset();
        interval = GetInterval();
    }
    maxEnemyCount = maxCount;
    curTime = interval;  // the first comes at once
    totalEnemyCount = totalCount;
    if (totalCount > 0)
        targetCount = GameDataManager::getVali(G_DataType::Task_Total);
}

float DefendEnemyManager::GetInterval() const { return curStoneInfo ? curStoneInfo->intervalAfter(createEnemyCount) : interval; }

// The stone men's place is not among them.
void DefendEnemyManager::ResetEnemyPos() {
    enemyPosIndex = 0;
    const int count = places().children().count() - (LevelManager::self->IsStoneDefendLevel() ? 1 : 0);
    if (int(enemyPosArray.size()) != count) {
        enemyPosArray = GameConfig::GetRandomArray(count);
        return;
    }
    std::iota(enemyPosArray.begin(), enemyPosArray.end(), 0);  // the same draw, without a new list
    Random::current().shuffle(enemyPosArray);
}

void DefendEnemyManager::UpdateEnemyList() {
    std::erase_if(enemyList, [](const Ref<EnemyBase>& enemy) { return !enemy || enemy->CheckEnemyDead() || enemy->CheckEnemyRecyle(); });
}

void DefendEnemyManager::frameStep(float dt) {
    if (!startGame || !MapManager::self->isEnemyCanCreate || ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || GameConfig::IsGamePause())
        return;
    UpdateEnemyList();
    if (curTime < interval) {
        curTime += dt;
        return;
    }
    if (int(enemyList.size()) < maxEnemyCount && !enemyPosArray.empty()) {
        curTime = 0;
        interval = GetInterval();
        CreateEnemy(enemyPosArray[enemyPosIndex]);
    }
    if (totalEnemyCount >= 1 && createEnemyCount >= totalEnemyCount && enemyList.empty())
        endWave();
}

void DefendEnemyManager::endWave() {
    Player& hero = *Player::self;
    startGame = false;
    if (hero.attribute->WaveDefendCount >= targetCount || ++hero.attribute->WaveDefendCount >= targetCount)
        return;
    hero.runOn();
    hero.modelControl->playRun();
    const std::vector<float>& ways = LevelManager::self->waveStopDistance;
    const std::size_t next = std::size_t(hero.attribute->WaveDefendCount - 1);
    if (hero.waveDefend)
        hero.waveDefend->OnStart(hero.node().worldPosition(), next < ways.size() ? ways[next] : 0);
}

// --- Enemies ---

void DefendEnemyManager::CreateEnemy(int place) {
    if (totalEnemyCount > 0 && createEnemyCount >= totalEnemyCount)
        return;
    const bool stone = curStoneInfo && curStoneInfo->CheckStoneEnemy();
    Ref<Node> point;
    if (curStoneInfo)
        point = places().child(stone ? "Enemy_Stone" : textOf("Enemy{}", place + 1));
    else
        for (Node& each : places().children())
            if (place-- == 0)
                point = &each;
    if (point)
        CreateAEnemy(*point);
    ++createEnemyCount;
    if (++enemyPosIndex == enemyPosArray.size())
        ResetEnemyPos();
}

// On levels with waves strength and level are those of the wave; beyond the record's list, of its last one.
static int ofWave(const std::vector<int>& values, int alone) {
    const int wave = Player::self->attribute->WaveDefendCount;
    return values.empty() ? alone : values[std::size_t(clamp(wave, 0, int(values.size()) - 1))];
}

void DefendEnemyManager::CreateAEnemy(Node& place) {
    const Ref<EnemyControl> slot = place.component<EnemyControl>();
    const Ref<EnemyBase> made = slot ? slot->take(node().parent() ? node().parent()->name : std::string(), node().name) : Ref<EnemyBase>();
    if (!made)
        return;
    const LevelAttribute* const level = LevelManager::self->GetLevelAttribute();
    if (const LevelEnemyAttribute* const record = level ? level->GetEnemyAttribute(made->node().name) : nullptr) {
        const bool waves = totalEnemyCount > 0;
        made->SetEnemyAttribute(waves ? ofWave(record->waveHp, record->hitpoint) : record->hitpoint, record->attack,
                                waves ? ofWave(record->waveLevel, record->level) : record->level);
    } else
        made->SetEnemyAttribute(1, 1, 1);
    slot->put(*made, 0);
    made->model->setActive(true);
    enemyList.push_back(made);
}

void DefendEnemyManager::CreateTutorialGroup() {
    if (tutorialGroup)
        for (Node& place : tutorialGroup->children())
            CreateAEnemy(place);
}
void DefendEnemyManager::EnemyTutorialClearAll() {
    for (const Ref<EnemyBase>& enemy : enemyList)
        if (enemy)
            GameConfig::KillOneEnemy(*enemy);
}
const std::vector<Ref<EnemyBase>>& DefendEnemyManager::GetStoneEnemys() {
    stoneMen.clear();
    for (const Ref<EnemyBase>& enemy : enemyList)
        if (enemy && enemy->node().name == Constants::STONE_MAN)
            stoneMen.push_back(enemy);
    return stoneMen;
}

void DefendEnemyManager::describe(Description<DefendEnemyManager>& d) { FIELDS(d, interval, groupIndex, group, tutorialGroup, stoneInfo); }
