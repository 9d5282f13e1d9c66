#include "game/runner/company/SchoolBus.h"
#include "engine/base/Fault.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/basics/RunLevel.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/facade/GameConst.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/fight/RunBoss.h"

static constexpr int PLAIN_HP = 10, UPGRADED_HP = 25;

void SchoolBus::Init() {
    maxHp = int(GameDataManager::getValf(G_DataType::Car_Blood)) == GameConst::Car_Min_Blood ? PLAIN_HP : UPGRADED_HP;
    GameConfig::gameInterface->ResetBlood(*blood, maxHp, 1);
}

void SchoolBus::Restart() {
    Init();
    blood->setActive(false);
    startDrive = isMaxDistance = false;
    ResetBoss();
}

void SchoolBus::OnStart() {
    isMaxDistance = false;
    startDrive = true;
    interval = Player::self->initPostion.z - float(Player::self->node().worldPosition().z);
    ResumeAnimation();
    if (RunLevel::self->is(Type_Boss))
        mountBoss();
}
void SchoolBus::OnQteStart() {
    OnStart();
    mountBoss();
}

void SchoolBus::mountBoss() {
    Node& boss = *ObjectPool::self->bossQTE;
    boss.setActive(false);
    boss.setParent(*qtePoint);
    boss.setLocalPosition({});
    boss.setLocalTurn({});
    const LevelEnemyAttribute* record = RunLevel::self->GetLevelAttribute()->GetEnemyAttribute(Constants::STONE_MAN);
    require(record, "the level has a stone man's record for the boss's hit points");
    Player::self->boss = protectedBossQTE = boss.component<RunBoss>();
    protectedBossQTE->mount(*record);
}

void SchoolBus::InitBoss() { protectedBossQTE->dropIn(); }
void SchoolBus::ResetBoss() {
    if (protectedBossQTE)
        protectedBossQTE->Restart();
}

void SchoolBus::PauseAnimation() {
    isPause = true;
    ani->setSpeed(0);
}

void SchoolBus::ResumeAnimation() {
    isPause = false;
    ani->setSpeed(1);
}

void SchoolBus::Logic(float dt) {
    if (GameConfig::IsGamePause())
        return PauseAnimation();
    if (isPause)
        ResumeAnimation();
    keepGap(dt);
    const Player& hero = *Player::self;
    node().moveToWorld({hero.initPostion.x, hero.initPostion.y, hero.node().worldPosition().z + interval});
    if (!ani->isPlaying())
        ani->play(runName);
    if (ani->isPlaying(runName))
        ani->current()->speed = hero.boss ? hero.boss->GetCurSlowSpeed() : 1;
}

// After the goal it drives on, out of the way of the win camera.
void SchoolBus::keepGap(float dt) {
    const RunLevel& level = *RunLevel::self;
    if (level.IsCompleted())
        interval += acceleration * dt;
    else if (startDrive) {
        interval = min(interval + acceleration * dt, maxDistance);
        isMaxDistance = interval == maxDistance;
        startDrive = !isMaxDistance;
    } else if (isMaxDistance)
        interval = max(interval - acceleration * dt, level.IsBossLevel() ? bossDistance : distance);
}

bool SchoolBus::OnHurt(int lostBlood, bool isDead) {
    if (!GameConfig::gameInterface->UpdateBlood(*blood, lostBlood)) {
        ani->restart(hurtName);
        return false;
    }
    if (isDead)
        Player::self->Dead(true);
    return true;
}

void SchoolBus::describe(Description<SchoolBus>& d) {
    FIELDS(d, runName, hurtName, distance, bossDistance, maxDistance, acceleration, qtePoint, blood, ani);
}
