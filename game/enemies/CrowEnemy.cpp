#include "game/enemies/CrowEnemy.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/EnemyRunState.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <algorithm>
#include <cmath>
#include <utility>

static constexpr int KIND = 1;
static constexpr int LESSON_CROWS = 9;                                // so many may take part in the lesson
static constexpr float KNOCKED_BACK = 200;                            // at the hero's first speed
static constexpr float LESSON_LEAP = 450, LESSON_LEAP_ENDLESS = 500;  // a lesson's crow leaps this far ahead of the hero
static constexpr float LESSON_REACH = 0.6f;                           // and lands within this share of his attack distance
static constexpr float LESSON_ROOM = 20;                              // but not nearer than this, or he would run past it
// After so many kills the lesson says something more; the last one ends it.
static constexpr struct Praise {
    int kills, sound;
} PRAISE[] = {{1, AudioManager::Good}, {4, AudioManager::Great}, {9, AudioManager::GoOn}};

CrowEnemy::Entry CrowEnemy::entry() const {
    constexpr Entry ENTRIES[] = {Entry::None, Entry::Appear, Entry::Left, Entry::Right, Entry::Stand};
    return ENTRIES[clamp(actionType, 0, int(std::size(ENTRIES)) - 1)];
}

void CrowEnemy::EnemyReset() {
    WalkingEnemy::EnemyReset();
    resetBlood();
    backDistance = heroStands() ? BACK_WHERE_HERO_STANDS : Hero::self->playTime * KNOCKED_BACK;
    curJumpHeight = startSpeed = flySpeed = 0;
    isAttackReady = checkNormalAttack = true;
    hasCrowTutorial = false;
    crowAttackDis = attackDistance;
    standOpenly();
}

// --- Each frame ---

void CrowEnemy::EnemyLogic(float dt) {
    if (checkNormalAttack)
        chooseLesson();
    if (curState != STATE_ATTACKREADY && curJumpHeight > 0)
        fallBack(dt);
    if ((runType == MEETS || runType == COMES) && curJumpHeight == 0 && curState == STATE_RUN && isAttackReady && reached()) {
        isAttackReady = false;
        model->setActive(true);
        SetState(STATE_ATTACKREADY);
    }
    if (isEnemyDead && blood && curTime > bloodTime)
        blood->setActive(false);
}

void CrowEnemy::chooseLesson() {
    checkNormalAttack = false;
    EnemyRunState& run = *EnemyRunState::self;
    hasCrowTutorial = run.crowCount < LESSON_CROWS && ObjectPool::self->isCrowTutoral;
    if (run.crowCount < LESSON_CROWS)
        ++run.crowCount;
    if (hasCrowTutorial) {
        isBulletTarget = true;
        openNormalAttack = false;
        crowAttackDis = ObjectPool::self->levelId == -1 ? LESSON_LEAP_ENDLESS : LESSON_LEAP;
        backDistance = 0;  // a blow must not throw it out of his reach
    } else {
        openNormalAttack = !standsOnWaveLevel();
        flySpeed = runSpeed;
    }
}

bool CrowEnemy::reached() const { return RunLevel::self->hasBus() ? ahead() >= crowAttackDis : ahead() <= crowAttackDis; }

void CrowEnemy::fallBack(float dt) {
    const float g = isEnemyDead ? deadGravity : gravity;
    const float fall = min(std::abs(startSpeed * dt + 0.5f * g * dt * dt), curJumpHeight);
    node().move({0, -fall, 0});
    curJumpHeight -= fall;
    startSpeed += g * dt;
}

// --- States ---

void CrowEnemy::InitState(int state, int animationId) {
    switch (state) {
    case STATE_HURTSTAND: PlayAnimation(hurtStandName, true); break;
    case STATE_ATTACKREADY: startSpeed = gravity * PlayAnimation(attackReadyName, true) * -0.5f; break;
    case STATE_FLYATTACK: PlayAnimation(flyAttackName, true); break;
    case STATE_TUTORIAL: PlayAnimation(runName); break;
    default:
        WalkingEnemy::InitState(state, animationId);
        if (hasCrowTutorial)
            openNormalAttack = false;
    }
}

void CrowEnemy::StateLogic(int state, float dt) {
    switch (state) {
    case STATE_HURTSTAND:
        curTime += dt;
        if (curTime >= animationTime)
            StartRun();
        break;
    case STATE_ATTACKREADY: leap(dt); break;
    case STATE_FLYATTACK:
        curTime += dt;
        if (curTime < animationTime)
            break;
        head(towardsHero());
        SetState(STATE_RUN);
        break;
    case STATE_TUTORIAL: break;
    default: WalkingEnemy::StateLogic(state, dt);
    }
}

// It is back on the ground when the clip ends.
void CrowEnemy::leap(float dt) {
    // The hero stops when a lesson's crow lands, so it glides on at the top of its leap until he can strike it.
    if (hasCrowTutorial && startSpeed <= 0 && ahead() > Hero::self->attackDistance * LESSON_REACH) {
        if (!animation->isPlaying())
            animation->play(flyAttackName);
        return node().move(towardsHero() * (runSpeed * dt));
    }
    const float step = min(dt, animationTime - curTime), up = step * startSpeed + 0.5f * gravity * step * step;
    curJumpHeight += up;
    startSpeed += step * gravity;
    node().move(Vec3{0, up, 0} + node().ahead() * (flySpeed * dt));
    curTime += dt;
    if (curTime >= animationTime)
        endLeap();
}

void CrowEnemy::endLeap() {
    node().move({0, -curJumpHeight, 0});
    curJumpHeight = 0;
    if (!hasCrowTutorial)
        return SetState(STATE_FLYATTACK);
    if (!beginLesson()) {
        hasCrowTutorial = false;
        flySpeed = runSpeed;
        return SetState(STATE_RUN);
    }
    SetState(STATE_TUTORIAL);
    openNormalAttack = true;
    m_forwardDirection = towardsHero();
}

// --- The lesson: the hero stands until he has struck the crows that wait before him ---

// Only for a hero who can strike it, and while a screen shows what to do. Otherwise this is an ordinary crow.
bool CrowEnemy::beginLesson() {
    const bool canStrike = !ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) && !Hero::self->wingControl->CheckWingType(WING_RUSH);
    if (!canStrike || ahead() < LESSON_ROOM)
        return false;
    if (GameConfig::gameInterface->GetTipsShowIndex() != StoryInterface::Attack)
        GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::Attack);
    if (GameConfig::gameInterface->GetTipsShowIndex() != StoryInterface::Attack)
        return false;
    if (smoothfollow::self)
        smoothfollow::self->pauses.hold(CameraPause::Lesson);
    return true;
}

// Or comes. One that is too far away to have set out doesn't count.
bool CrowEnemy::anotherWaits() {
    for (Node& node : GameControl::self->enemys->children()) {
        const Ref<CrowEnemy> crow = node.component<CrowEnemy>();
        if (crow && crow->hasCrowTutorial && !crow->isEnemyDead && !crow->isEnemyRecycle && crow->hasSetOut())
            return true;
    }
    return false;
}

bool CrowEnemy::holdsHero() { return GameConfig::gameInterface->GetTipsShowIndex() == StoryInterface::Attack && anotherWaits(); }

void CrowEnemy::letHeroRun() {
    GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
    if (smoothfollow::self)
        smoothfollow::self->pauses.release(CameraPause::Lesson);
}

void CrowEnemy::endLesson() {
    const int kills = ++EnemyRunState::self->crowDeadCount;
    if (GameConfig::gameInterface->GetTipsShowIndex() != StoryInterface::Attack)
        return;
    const auto* const praise = std::ranges::find(PRAISE, kills, &Praise::kills);
    const bool praised = praise != std::end(PRAISE);
    if (praised || !anotherWaits())
        letHeroRun();
    if (kills == LESSON_CROWS) {
        ObjectPool::self->SaveCrowTutorial(false);
        ObjectPool::self->isCrowTutoral = false;
    }
    if (praised)
        AudioManager::PlayEffect(praise->sound);
}

// It was taken away before he could strike it, as a revival does. His death may have hidden the tip before.
void CrowEnemy::disabled() {
    const Ref<smoothfollow> camera = smoothfollow::self;
    const bool heWaits = camera && camera->pauses.has(CameraPause::Lesson);
    if (std::exchange(hasCrowTutorial, false) && heWaits && GameControl::self && Hero::self && !anotherWaits())
        letHeroRun();
}

// --- Blows ---

void CrowEnemy::OnHurt(bool) {
    if (isEnemyDead || CheckEnemyHurt())
        return;
    const bool lesson = std::exchange(hasCrowTutorial, false);
    if (takeHit(KIND)) {
        hasCrowTutorial = lesson;
        isAttackReady |= lesson;  // the hero waits for it: it must come back to be struck again
        hurtName = RunLevel::self->hasBus() || Random::current().chance(0.5f) ? hurt2Name : hurt1Name;
        SetState(STATE_HURT);
    } else
        endLesson();
    startSpeed = 0;
}

void CrowEnemy::AftHurtEvent() {
    if (hurtName == hurt2Name)
        SetState(STATE_HURTSTAND);
    else
        StartRun();
}

bool CrowEnemy::OnDead() {
    if (isEnemyDead || hasCrowTutorial || !isEnemyVisible)
        return false;
    if (curState == STATE_ACTION)
        endAction();
    SetState(STATE_DEAD);
    die();
    return true;
}

void CrowEnemy::describe(Description<CrowEnemy>& d) {
    FIELDS(d, hurt1Name, hurt2Name, hurtStandName, attackReadyName, flyAttackName, gravity, deadGravity, bloodTime);
}
