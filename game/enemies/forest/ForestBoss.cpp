#include "game/enemies/forest/ForestBoss.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/LevelAttribute.h"
#include "game/basics/RunRoad.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/TreeBossOpen.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <algorithm>
#include <utility>

static constexpr const char *MEET_CLIP = "MeetBoss", *WINDOW_CLIP = "AttackStoneBoss";  // of the run camera
static constexpr float LIES_DEAD = 0.5f;                                                // seconds after its death clip

static smoothfollow& follow() { return *smoothfollow::self; }

int ForestBoss::drawn(SideIntValue range) { return Random::current().range(range.min, range.max + 1); }
int ForestBoss::percent() const { return fullHitPoint > 0 ? hitPoint * 100 / fullHitPoint : 0; }

const BossLevel& ForestBoss::GetBossLevel() const {
    return bossLevel.at(std::size_t(clamp(EnemyRunState::self->stoneBossLevelIndex, 1, int(bossLevel.size())) - 1));
}

const StoneAttribute& ForestBoss::GetCurStoneAttribute() const {
    const auto row = std::ranges::find_if(stoneAttribute, [this](const StoneAttribute& each) { return each.percent >= percent(); });
    return row == stoneAttribute.end() ? stoneAttribute.back() : *row;
}

// --- Coming and going ---

void ForestBoss::Reset() {
    hitPoint = fullHitPoint = GetBossLevel().hitPoint;
    GameConfig::gameInterface->ResetBlood(*blood, hitPoint, GetBossLevel().level);
    blood->setActive(false);
    curWarnTime = curItemTime = curAttackWarnTime = curDelayTime = curDeadTime = 0;
    isAttackTutorial = isNeedAttackWarn = useProtectItems = isShowFinger = false;
    relive->setActive(true);
    collider->setActive(false);
    ani->restart(standName);
    follow().isForestBossDead = false;
}

void ForestBoss::enter() {
    Reset();
    inFight = true;
    Hero::self->boss = this;
    follow().isForestBoss = !isMove;
    if (!isMove)
        Hero::self->stopToFight();
    RunRoad::self->isReviveInOldPos = true;
    node().setActive(true);
    entrance->OnBossEvent = {this, &ForestBoss::beginFight};
    entrance->node().setActive(true);
    filmEntrance();
    AudioManager::PlayEffect(AudioManager::BossRoars);
    playMusic();
}

// By its own camera, unless a giant or a flying hero would fill its picture, or nobody would see the super skill.
void ForestBoss::filmEntrance() {
    const Hero& hero = *Hero::self;
    const bool aside = ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || hero.wingControl->CheckWingType(WING_RUSH)
                       || hero.superSkillStatus > 0 || CheckDead();
    entrance->node().eachBelow<Camera>([aside](Camera& camera) { camera.switchOn(!aside); });
    follow().startCamera->node().setActive(aside);
}

// The camera's clip leads from the film's last picture to the usual view, and its end switches the fight on. Whoever saw no film has
// that view already.
void ForestBoss::beginFight() {
    const bool filmed = !follow().startCamera->node().active();
    entrance->node().setActive(false);
    follow().startCamera->node().setActive(true);
    if (CheckDead())  // by the super skill
        return;
    const Ref<ClipState> way = cameraClips().restart(MEET_CLIP);
    if (!filmed)
        way->setTime(way->length());
}

void ForestBoss::Restart() {
    if (!std::exchange(inFight, false))
        return;
    if (entrance->node().active() && !Hero::self->isRestart)
        follow().startCamera->node().setActive(true);
    entrance->node().setActive(false);
    cameraClips().stop();
    follow().isForestBoss = follow().isBossAttack = false;
    Hero::self->runOn();
    follow().pauses.clear();
    leaveView();
    GameConfig::gameInterface->SetWarning(false);
    ObjectPool::self->addObject(node());
}

// --- The fight ---

void ForestBoss::Logic(float dt) {
    if (!inFight)
        return;
    const Hero& hero = *Hero::self;
    const bool heroIsDead = hero.m_playerState == PlayerState::dead;
    ani->setSpeed(hero.CheckGamePause() && !heroIsDead ? 0 : 1);
    if (heroIsDead && !CheckDead()) {
        ani->play(standName);
        cancelAttack();
    }
    if (hero.CheckGamePause())
        return;
    if (isMove) {
        node().move(hero.GetForwardDirection() * hero.curSpeed);
        keepInView();
    }
    if (entrance->node().active())
        filmEntrance();
    if (CheckDead())
        stepDeath(dt);
    else if (follow().isBossAttack && !cameraClips().isPlaying() && hero.superSkillStatus == 0)
        fight(dt);
}

void ForestBoss::fight(float dt) {
    if (!ani->isPlaying())
        ani->play(standName);
    if (std::exchange(isShowFinger, false))
        GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::Attack);
    if (curItemTime > 0) {
        if ((curItemTime -= dt) <= 0)
            offerIsOver();
    } else if (curAttackWarnTime > 0)
        curAttackWarnTime -= dt;
    else {
        attack(dt);
        WarnAttackLogic(dt);
        if (useProtectItems && curItemTime <= 0)
            AttackBossLogic(dt);
    }
}

void ForestBoss::warn() {
    blood->setActive(true);
    GameConfig::gameInterface->SetRoleHurt(true);
    GameConfig::gameInterface->SetWarning(true);
    AudioManager::PlayEffect(AudioManager::BossRoars);
}

void ForestBoss::WarnAttackLogic(float dt) {
    if (!GameConfig::gameInterface->GetWarning() || (curWarnTime += dt) < warnTime)
        return;
    curWarnTime = 0;
    GameConfig::gameInterface->SetWarning(false);
    if (std::exchange(useProtectItems, true))
        return warningIsOver();
    curItemTime = max(totalItemTime, dt);
    GameConfig::gameInterface->setToolsIndex(ITEM_PROTECT, 0);
}

void ForestBoss::AttackBossLogic(float dt) {
    const bool open = isSpent() && !GameConfig::gameInterface->GetWarning();
    if (open && !isOpen() && std::exchange(isNeedAttackWarn, false)) {
        curAttackWarnTime = GameConfig::gameInterface->GetReadyTime();
        GameConfig::gameInterface->SetReadyAttack(true);
    } else if (open != isOpen()) {
        setWindow(open);
        if (!open)
            windowClosed();
    } else if (open && !isAttackTutorial && (curDelayTime += dt) >= delay) {
        curDelayTime = 0;
        windowEnds();
    }
}

void ForestBoss::setWindow(bool open) {
    isShowFinger = open;
    if (!open)
        GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
    cameraClips().restart(WINDOW_CLIP, open ? 1 : -1);
    collider->setActive(open);
}

// --- Health ---

void ForestBoss::OnSwipe(bool, Point place) { OnHurt(place); }

void ForestBoss::OnHurt(Point position) {
    if (cameraClips().isPlaying() || CheckDead())
        return;
    isAttackTutorial = false;
    hitPoint = max(hitPoint - (ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLEATTACK) ? 2 : 1), 0);
    showHealth();
    Hero::self->attack();
    GameConfig::CreateBloodEffect(position);
    flinch();
    if (CheckDead())
        return die();
    Hero::self->modelControl->HitSound();
    ani->restart(hurtName);
}

void ForestBoss::PlayDeadAsSuperSkill() {
    if (CheckDead())
        return;
    hitPoint = 0;
    showHealth();
    GameConfig::gameInterface->SetWarning(false);
    die();
}

void ForestBoss::showHealth() { GameConfig::gameInterface->SetBloodValue(*blood, hitPoint); }

void ForestBoss::die() {
    blood->setActive(false);
    if (isOpen())
        setWindow(false);
    follow().isBossAttack = false;
    follow().isForestBossDead = true;
    ++Hero::self->attribute->KillBossCount;
    AudioManager::PlayEffect(AudioManager::BossDies);
    PlayDead();
}

void ForestBoss::PlayDead() { ani->restart(deadName); }

// The hero watches it fall. Only then does it count for the level's goal, which ends the run.
void ForestBoss::stepDeath(float dt) {
    if (relive->active() && ani->isPlaying())
        return;
    if (relive->active())
        GameConfig::CreateEffect("boss_burst", node().worldPosition());
    relive->setActive(false);
    if ((curDeadTime += dt) < LIES_DEAD)
        return;
    Hero::self->attribute->AddEnemyCount(LevelEnemyAttribute::Type_Enemy_Stone, 1);
    Restart();
}

void ForestBoss::describe(Description<ForestBoss>& d) {
    FIELDS(d, isMove, ani, standName, hurtName, deadName, collider, relive, blood, entrance, timeInterval, attackCount, warnTime, delay, bossLevel,
           stoneAttribute);
}
