#include "game/run/LevelManager.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/SavedFlag.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/bosses/BossManager.h"
#include "game/facade/UnsettledRun.h"
#include "game/loading/LoadingInGame.h"
#include "game/run/StartManager.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/MapRandom.h"
#include "game/run/road/RoadManager.h"
#include "game/run/road/RunTheme.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillManager.h"
#include <algorithm>

static constexpr float REVIVAL_TIME = 30;  // seconds more to catch who runs away

static bool isOneOf(LevelType type, std::initializer_list<LevelType> types) { return std::find(types.begin(), types.end(), type) != types.end(); }
// Goals with enemies on the road, where a finger strikes instead of steering.
static bool isTouched(LevelType goal) { return !isOneOf(goal, {Type_Coin, Type_Distance, Type_Collection, Type_Reward, Type_Chast}); }
// Goals whose target is a number of seconds.
static bool isTimed(LevelType goal) { return isOneOf(goal, {Type_Defend, Type_RunAfter, Type_Protected, Type_Reward}); }
static bool revivesInPlace(LevelType goal) {
    return isOneOf(goal, {Type_Boss, Type_Defend, Type_StoneDefend, Type_WaveDefend, Type_BossQTE, Type_SpringBoss, Type_Chast});
}

Ref<LevelManager> LevelManager::self;

static std::string storyKey(int id) { return textOf("GameStory_{}", id); }
bool LevelManager::CheckStoryUsed(int id) { return SavedFlag::read(storyKey(id), false); }
void LevelManager::SaveStoryId(int id) { SavedFlag::save(storyKey(id), true); }

void LevelManager::created() {
    self = this;
    RunLevel::self = this;
    if (!roads)
        return;
    for (Node& road : roads->children())
        level.push_back(&road);
    endlessLevel = level.back();
}

// --- A new run ---

void LevelManager::Reset() {
    if (BossManager::self && BossManager::self->reverseBoss)
        BossManager::self->reverseBoss->setActive(false);
    if (!loaded()) {
        ReadGameLevel();
        ReadEnemyAttribute();
    }
    levelId = GameDataManager::getGameParam().levelId;
    attribute = levelId == -1 ? nullptr : levelOf(levelId + 1);
    if (attribute && std::size_t(attribute->sceneId) > level.size())
        attribute = nullptr;
    if (levelId != -1 && !attribute) {
        logError("no level {}, or no road for it: back to the menu", levelId + 1);
        LoadingInGame::Show(LoadingInGame::Menu);
    }
    attribute ? setUp(*attribute) : setUpEndless();
    GameConfig::gameInterface->SetEffectionActive(false);
    isCompleted = false;
    if (RoadManager::self->exitDoor)
        RoadManager::self->exitDoor->setActive(false);
    isSkillTutorial = true;
    placeHero();
    if (RunTheme::self) {
        const std::vector<int> scenes = mapRandom ? mapRandom->GetAllSceneID() : std::vector<int>();
        RunTheme::self->show(scenes.empty() ? 1 : scenes.front());
    }
}

void LevelManager::setUpEndless() {
    touchMode = hasStory = startCountdown = false;
    mapRandom = endlessLevel ? endlessLevel->component<MapRandom>() : Ref<MapRandom>();
    EnemyRunState::self->enemyLevel = 1;
    curTime = -1;
    totalTime = 0;
    RoadManager::self->isReviveInOldPos = false;
    isCreateLostItems = isCreateSkillItems = isCreateRewardItems = false;
}

void LevelManager::setUp(const LevelAttribute& now) {
    mapRandom = level[std::size_t(now.sceneId - 1)]->component<MapRandom>();
    touchMode = isTouched(now.levelType);
    curTime = totalTime = isTimed(now.levelType) ? float(now.targetCount) : 0;
    startCountdown = false;
    RoadManager::self->isReviveInOldPos = revivesInPlace(now.levelType);
    targetCount = IsRunAfterLevel() ? int(Parts(now.other, ',').ints().size()) : now.targetCount;
    if (IsCollectionLevel()) {
        const std::vector<int> range = Parts(now.other, ',').ints();
        collectItemRange[0] = range.front();
        collectItemRange[1] = range.back();
    }
    showTime();
    GameDataManager::setVal(G_DataType::Task_Progress, preValue = 0);
    GameDataManager::setVal(G_DataType::Task_Total, targetCount);

    for (const Ref<Camera>& camera : {StartManager::self->startCamera, smoothfollow::self ? smoothfollow::self->startCamera : Ref<Camera>()})
        if (camera)
            camera->farthest = float(now.cameraFar);
    Player::self->attackDistance = float(now.attackDistance);
    Player::self->m_moveSpeed = now.moveSpeed;

    isCreateLostItems = now.lostType.front() >= 0 && Random::current().happens(now.lostRandom);
    isCreateSkillItems = !touchMode && Random::current().happens(now.skillRandom);
    isCreateRewardItems = now.giftPackage.front() >= 1 && GameConfig::gameInterface->CheckRewardServerControl();
    hasStory = now.storyId >= 0 && !CheckStoryUsed(now.storyId);
    isPetTutorial = true;
    waveStopDistance.assign(IsWaveDefendLevel() ? std::size_t(max(targetCount - 1, 0)) : 0, 0);
}

void LevelManager::placeHero() {
    Player::self->SetPlayerPosition(hasBus());
    Player::self->SetHeadPosition(touchMode);
    if (smoothfollow::self)
        smoothfollow::self->SetTouchMode(touchMode);
}

// --- The goal ---

void LevelManager::Logic(float dt) {
    if (!attribute || isCompleted || (IsDefendLevel() && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED)))
        return;
    if (totalTime <= 0)
        return UpdateTargetCount();
    if (startCountdown)
        countTime(dt);
    if (int(curTime) != preTime)
        showTime();
}

void LevelManager::countTime(float dt) {
    if (curTime > 0) {
        curTime -= dt;
        if (IsRunAfterLevel())
            UpdateTargetCount();
        return;
    }
    curTime = 0;
    IsRunAfterLevel() ? LevelFailed() : LevelCompleted();
}
void LevelManager::showTime() {
    preTime = int(curTime);
    Player::self->attribute->SetLastTime(preTime);
}

void LevelManager::UpdateTargetCount() {
    const int value = GetCurValue();
    if (value >= targetCount)
        LevelCompleted();
    if (value == preValue)
        return;
    preValue = value;
    GameDataManager::setVal(G_DataType::Task_Progress, value);
}

int LevelManager::GetCurValue() const {
    const PlayerAttribute& counts = *Player::self->attribute;
    switch (attribute->levelType) {
    case Type_Coin: return counts.CurCoin();
    case Type_Distance: return int(counts.CurDistance());
    case Type_KillEnemy: return counts.allKills();
    case Type_KillCrow:
    case Type_KillBomb:
    case Type_KillPlane:
    case Type_KillStone:
    case Type_KillFly: return counts.GetKillEnemyCount(int(attribute->levelType) - int(Type_KillCrow) + 1);
    case Type_Boss:
    case Type_StoneDefend:
    case Type_BossQTE:
    case Type_SpringBoss: return counts.GetKillEnemyCount(LevelEnemyAttribute::Type_Enemy_Stone);
    case Type_Collection:
    case Type_RunAfter: return counts.CollectItemCount();
    case Type_WaveDefend: return counts.WaveDefendCount;
    case Type_Chast: return counts.ChaseCount;
    default: return -1;
    }
}

static int busPercent() {
    const Ref<SchoolBus> bus = Player::self->schoolBus;
    return bus && bus->blood && bus->maxHp > 0 ? GameConfig::gameInterface->GetBloodValue(*bus->blood) * 100 / bus->maxHp : 0;
}

int LevelManager::GetTmpCurLevelStars() const {
    const PlayerAttribute& counts = *Player::self->attribute;
    switch (attribute ? attribute->levelType : Type_None) {
    case Type_Coin:
    case Type_Distance: return GetCurValue();
    case Type_KillEnemy:
    case Type_KillCrow:
    case Type_KillBomb:
    case Type_KillPlane:
    case Type_KillStone:
    case Type_KillFly:
    case Type_Collection: return counts.LostEnemy();
    case Type_Boss:
    case Type_Protected:
    case Type_BossQTE: return busPercent();
    case Type_Defend:
    case Type_StoneDefend:
    case Type_WaveDefend: return counts.allKills();
    case Type_RunAfter: return int(totalTime - curTime);
    default: return -1;
    }
}

// --- Its end ---

void LevelManager::LevelCompleted() {
    Player& hero = *Player::self;
    startCountdown = false;
    isCompleted = true;
    MapManager::self->isEnemyCanCreate = false;
    GameConfig::DeleteAllEnemys(true);
    if (IsSpringBossLevel()) {
        RoadManager::self->CreateExitDoorInPlayerPos();
        smoothfollow::self->ShowWinCamera();
    } else {
        RoadManager::self->CreateExitDoor();
        hero.runOn();
        if (smoothfollow::self)
            smoothfollow::self->pauses.clear();
    }
    hero.StartForzenEffect();
    LevelAccount();
    GameConfig::gameInterface->ShowSuccessPrompt();
    MapManager::self->RecycleAllObstruct();
    GameConfig::gameInterface->ShowBusPrompt(false);
    hero.skillManager->Reset();
    keepWin();
}
// A chase measures nothing for its stars. So they go by the coins that he brings home.
void LevelManager::keepWin() const {
    if (IsChastLevel())
        GameDataManager::setVal(G_DataType::Tmp_Data1, Player::self->attribute->CurCoin());
    UnsettledRun::keepWin();
}

void LevelManager::LevelAccount() {
    if (const int rating = GetTmpCurLevelStars(); rating >= 0)
        GameDataManager::setVal(G_DataType::Tmp_Data1, rating);
}

void LevelManager::LevelFailed() {
    Player::self->Dead(true);
    startCountdown = false;
}

void LevelManager::Revive() {
    if (!attribute || totalTime <= 0)
        return;
    startCountdown = true;
    const float extra = IsRunAfterLevel() ? REVIVAL_TIME : 0;
    curTime = max(curTime, 0.0f) + extra;
    totalTime += extra;  // the stars go by the time used, which a revival must not shorten
    showTime();
}

void LevelManager::ShowReverseEnemy(float distance) {
    if (!IsRunAfterLevel() || !BossManager::self->reverseBoss)
        return;
    const Node& start = *MapManager::self->startPoint;
    BossManager::self->reverseBoss->setActive(true);
    BossManager::self->reverseBoss->setWorldPosition(start.worldPosition() + start.ahead() * distance);
}

void LevelManager::describe(Description<LevelManager>& d) { FIELDS(d, roads, level, endlessLevel); }
