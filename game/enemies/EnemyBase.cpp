#include "game/enemies/EnemyBase.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/basics/AudioManager.h"
#include "game/basics/RunLevel.h"
#include "game/enemies/IEnemyCommon.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>
#include <utility>

static constexpr Turn AROUND{0, 1, 0, 0};
static constexpr float SAME_WAY = 0.00001f;
static constexpr float FLASH_TIME = 0.18f, FLASH_STRENGTH = 0.85f;
static constexpr float EMERGES = 0.35f;  // seconds

const EnemyBase::Throw EnemyBase::BY_GIANT{.ahead = 230, .aside = 90, .height = 46, .turns = 2};
Ref<IEnemyCommon> EnemyBase::common;

void EnemyBase::RegisterEnemyCommon(Ref<IEnemyCommon> services) { common = services; }
IEnemyCommon& EnemyBase::enemyCommon() { return *common; }

void EnemyBase::created() {
    if (sight)
        initSightPos = sight->localPosition();
    if (blood)
        bloodHeight = blood->localPosition().y;
    if (model)
        look = model->component<Model>();
    Initalization();
}

void EnemyBase::Reset(Node& place, float moveSpeed, float offset, bool withBlood) {
    curState = STATE_NONE;
    isEnemyDead = openNormalAttack = isEnemyRecycle = isBulletTarget = isActiveStop = isEnemyVisible = isModelInvisibleLocked = false;
    showBlood = withBlood;
    enemyCommon().SetEnemyTransform(node(), place);
    m_forwardDirection = node().ahead();
    model->setActive(false);
    model->setLocalPosition({});
    model->setLocalTurn({});
    if (normalAttack)
        normalAttack->setActive(false);
    if (blood) {
        blood->setActive(false);
        blood->setLocalTurn(comesFromBehind() ? AROUND : Turn{});
    }
    flash = 0;
    playerMoveSpeed = moveSpeed;
    offset_x = offset;
    playerTrans = GameConfig::GetPlayerTransform();
    node().setActive(true);
    if (look)
        look->flash.a = 0;
    shownAt = CheckRunStand() ? Player::self->GetStandEnemyActiveDis() : activeDistance;
    EnemyReset();
    emerged = model->active();  // Who stands there from the start comes out of the haze.
    fitToView();
}

void EnemyBase::SetEnemyAttribute(int hitpoints, int damage, int shownLevel) {
    hitpoint = hitpoints;
    attack = damage;
    level = shownLevel;
}
void EnemyBase::SetEnemyEnumType(int action, int run) {
    actionType = action;
    runType = run;
}
void EnemyBase::holdBack(bool held) {
    isActiveStop = held;
    if (!held)
        return;
    model->setActive(false);
    emerged = 0;
    fitToView();
}
void EnemyBase::AttackPlayer() {
    if (!isEnemyDead)
        enemyCommon().AttackPlayer(attack);
}
void EnemyBase::Recycle() {
    if (isEnemyRecycle)
        return;
    isEnemyRecycle = true;
    enemyCommon().Invisible(node());
    const CallBack_Void clear = clearEnemyInfo;
    clearEnemyInfo = nullptr;
    clear();
}

// --- Each frame ---

void EnemyBase::frameStep(float dt) {
    if (!playerTrans)
        return;
    const EnemyPause pause = enemyCommon().CheckEnemyPause();
    if (pause != EnemyPause::Hold)
        pause == EnemyPause::Freeze ? PauseCurrentAnimation() : ResumeCurrentAnimation();
    if (pause != EnemyPause::Act || (!CheckEnemyVisible() && !isEnemyVisible && !isEnemyDead))
        return;
    if (!model->active() && !isEnemyDead && !isModelInvisibleLocked)
        model->setActive(true);
    else if (model->active() && CheckRecyleEnemy())
        return Recycle();
    if (openNormalAttack && !isEnemyDead)
        followReach();
    ApplyState(dt);
    if (isEnemyRecycle)
        return;
    EnemyLogic(dt);
    if (!isEnemyDead && checkAutoAttack)
        attackByItself();
    if (model->active() || isModelInvisibleLocked)  // Dust or rubble may stand in its place first.
        emerged = min(emerged + dt / EMERGES, 1.0f);
    fitToView();
    if (flash > 0 && look) {
        flash = max(flash - dt / FLASH_TIME, 0.0f);
        look->flash = {1, 1, 1, flash * FLASH_STRENGTH};
    }
}

// It emerges softly, because the air is clear where it shows itself. One that has passed the hero fades before it comes between him and
// the camera. Its health bar is there as long as its whole figure, and straight above one that leans in its flight.
void EnemyBase::fitToView() {
    const float opacity = emerged * (comesFromBehind() ? 1 : GameConfig::opacityAt(node().worldPosition()));
    if (look)
        look->alpha = opacity;
    if (!blood || isEnemyDead)
        return;
    blood->setActive(showBlood && model->active() && opacity == 1);
    blood->setWorldPosition(node().worldPosition() + Vec3{0, bloodHeight, 0});
}

void EnemyBase::changeClipSpeed(float from, float to) {
    const Ref<ClipState> clip = animation ? animation->current() : Ref<ClipState>();
    if (clip && clip->speed == from)
        clip->speed = to;
}

void EnemyBase::PauseCurrentAnimation() { changeClipSpeed(1, 0); }
void EnemyBase::ResumeCurrentAnimation() { changeClipSpeed(0, 1); }

void EnemyBase::StopAnimation() {
    if (animation)
        animation->stop();
}

void EnemyBase::followReach() {
    const bool reached = enemyCommon().CheckNormalAttackVisible(*this);
    GameConfig::SetNormalAttackVisible(*this, reached);
    if (reached && sight)
        sight->setWorldPosition(node().worldPosition() + initSightPos + Vec3{0, 0, -sightOffset});
}

void EnemyBase::attackByItself() {
    const float distance = GameConfig::GetEnemyDistance(enemyCommon().GetPlayerPosition(), node().worldPosition());
    const bool reached = comesFromBehind() ? distance >= attackDistance : distance <= attackDistance;
    if (reached && !attackName.empty() && (!animation->isPlaying() || curState == STATE_RUN))
        SetState(STATE_ATTACK);
}

bool EnemyBase::CheckEnemyVisible() {
    if (isActiveStop || ahead() > shownAt)
        return false;
    appear();
    return true;
}
void EnemyBase::appear() {
    if (!std::exchange(isEnemyVisible, true))
        FirstState();
}
bool EnemyBase::CheckRecyleEnemy() {
    if (!GameConfig::IsMissPlayer(node().worldPosition()))
        return false;
    if (!isEnemyDead)
        GameConfig::countMissedEnemy();
    return true;
}

// --- States ---

void EnemyBase::SetState(int state, int animationId) {
    curState = state;
    isEnemyDead = isEnemyDead || state == STATE_DEAD;
    struckByGiant = isEnemyDead && ItemsFactory::factory && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED);
    switch (state) {
    case STATE_DEAD:
        normalAttack->setActive(false);
        PlayAnimation(deadName);
        break;
    case STATE_ATTACK: PlayAnimation(attackName); break;
    case STATE_HURT: startHurt(); break;
    default: InitState(state, animationId);
    }
    curTime = 0;
}

bool EnemyBase::facesWithHero() const { return length(node().ahead() - Player::self->GetForwardDirection()) < SAME_WAY; }

// It slides back over the whole clip and ends at rest.
void EnemyBase::startHurt() {
    const float time = PlayAnimation(hurtName, true), way = facesWithHero() ? backDistanceProtected : backDistance;
    m_StartSpeed = time > 0 ? 2 * way / time : 0;
    m_Accelerate = time > 0 ? -2 * way / (time * time) : 0;
}

void EnemyBase::ApplyState(float dt) {
    if (curState == STATE_DEAD)
        ApplyDead(dt);
    else if (curState == STATE_HURT)
        ApplyHurt(dt);
    else
        StateLogic(curState, dt);
}

void EnemyBase::ApplyHurt(float dt) {
    if (curTime >= animationTime)
        return afterHurt ? afterHurt() : SetState(STATE_RUN);
    const float step = min(dt, animationTime - curTime);
    if (struckByGiant)
        fly(BY_GIANT, *model, curTime / animationTime, step);
    else
        node().move(node().ahead() * -(step * m_StartSpeed + 0.5f * m_Accelerate * step * step));
    m_StartSpeed += step * m_Accelerate;
    curTime += dt;
}

void EnemyBase::ApplyDead(float dt) {
    if (curTime >= animationTime)
        return;
    curTime += dt;
    flyOff(*model, min(curTime / animationTime, 1.0f), dt);
    if (curTime >= animationTime)
        AfterDeadState();
}

void EnemyBase::flyOff(Node& remains, float share, float dt) {
    if (struckByGiant)
        fly(BY_GIANT, remains, share, dt);
    else if (throwSpeed > 0)
        fly({.ahead = throwSpeed, .height = throwHeight}, remains, share, dt);
}
void EnemyBase::fly(const Throw& thrown, Node& body, float share, float dt) {
    const Node& hero = Player::self->node();
    const float ahead = max(thrown.ahead, Player::self->curSpeed / Stage::FIXED_STEP);  // a winner dashes to the door
    const float side = dot(hero.right(), node().worldPosition() - hero.worldPosition()) < 0 ? -1.0f : 1.0f;
    node().move((hero.ahead() * ahead + hero.right() * (side * thrown.aside)) * dt);
    body.setLocalPosition({0, 4 * thrown.height * share * (1 - share), 0});
    body.setLocalTurn(Turn::about({1, 0, 0}, -360 * thrown.turns * share));
}

float EnemyBase::PlayAnimation(const std::string& name, bool stop) {
    const Ref<ClipState> clip = !animation ? Ref<ClipState>() : stop ? animation->restart(name) : animation->play(name);
    return animationTime = clip ? clip->length() : 0;
}

// --- Its way ---

float EnemyBase::ahead() const { return GameConfig::GetEnemyDistance(playerTrans->worldPosition(), node().worldPosition()); }
Vec3 EnemyBase::towardsHero() const { return -playerTrans->ahead(); }
void EnemyBase::face(Vec3 direction) { node().setWorldTurn(Turn::towards(direction)); }

// The target runs straight on at speed v, the enemy at u: they meet x ahead of the target where both need the same time.
void EnemyBase::SetColliderPoint(Node& target, float delay, float moveSpeed) {
    const float v = moveSpeed == -1 ? playerMoveSpeed : moveSpeed, u = runSpeed;
    const Vec3 f = target.ahead();
    Vec3 direction = -f;
    if (v == 0 || u > 0) {
        const Point start = target.worldPosition() + f * (v * delay), own = node().worldPosition();
        const float d = length(own - start);
        float x = 0;
        if (v > 0 && d > 0) {
            const float c = dot(f, own - start) / d, b = 2 * c * d, k = u * u / (v * v) - 1, root = b * b + 4 * k * d * d;
            if (std::abs(k) < 0.0001f)
                x = c > 0 ? d / (2 * c) : 0;  // as fast as the target: half-way
            else if (root >= 0)
                x = (std::sqrt(root) - b) / (2 * k);
        }
        const Vec3 way = start + f * x - own;
        direction = length(way) > 0 ? normalised(way) : -f;
        if (activeDistance > 0 && dot(f, direction) >= 0)
            direction = -f;
    }
    head(direction);
}

void EnemyBase::StartRun() {
    if (sweeps())
        runType = MEETS;
    SetState(STATE_RUN);
}

bool EnemyBase::heroStands() const { return RunLevel::self->IsDefendLevelAll() || RunLevel::self->IsSpringBossLevel(); }
bool EnemyBase::standsOnWaveLevel() const { return CheckRunStand() && RunLevel::self->IsWaveDefendLevel(); }

// --- Blows ---

void EnemyBase::OnSwipe(bool isLeft, Point place) {
    if (isEnemyDead)
        return;
    GameConfig::CreateBloodEffect(place);
    Player::self->attack();
    OnHurt(isLeft);
}

void EnemyBase::resetBlood() {
    if (blood)
        GameConfig::gameInterface->ResetBlood(*blood, hitpoint, level);
}

void EnemyBase::countStroke() {
    GameConfig::gameInterface->UpdateComboCount(-1);
    Player::self->modelControl->HitSound();
    flash = 1;
}

bool EnemyBase::takeHit(int kind) {
    countStroke();
    if (!blood || GameConfig::gameInterface->UpdateBlood(*blood, GameConfig::GetHitDamage())) {
        if (OnDead())
            Player::self->attribute->AddEnemyCount(kind, 1);
        return false;
    }
    const Vec3 hero = Player::self->GetForwardDirection();
    face(comesFromBehind() ? hero : -hero);
    return true;
}

void EnemyBase::takeLastHit(int kind) {
    if (isEnemyDead)
        return;
    countStroke();
    if (OnDead())
        Player::self->attribute->AddEnemyCount(kind, 1);
}

void EnemyBase::die() {
    AudioManager::PlayOnce(deadSound);
    GameConfig::CreateEnemyCoins(*this);
    GameConfig::CreateEffect(deadEffect, node().worldPosition());
}

float EnemyBase::explode(Ref<Node> effect) {
    model->setActive(false);
    if (!effect)
        return 0;
    effect->setActive(true);
    GameConfig::PlayParticle(effect);
    return GameConfig::particleTime(*effect);
}

void EnemyBase::describe(Description<EnemyBase>& d) {
    using T = EnemyBase;
    FIELDS(d, runName, hurtName, attackName, deadName, activeDistance, moveDistance, attackDistance, backDistance, backDistanceProtected, actionSpeed,
           runSpeed, sightOffset, checkAutoAttack);
    d.field("figure", &T::model);
    FIELDS(d, normalAttack, blood, sight, animation, deadEffect, deadSound, throwSpeed, throwHeight);
}
