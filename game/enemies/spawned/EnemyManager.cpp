/*
 * Runs a spawn point: it waits until the hero is near, takes a figure from the pool, drives it in
 * fixedStep and hands it back. The state flags decide which step method has the enemy, and the
 * order in which they are tested is their order of precedence. Blows and deaths set those flags
 * between steps; a dead enemy goes on to its death effect through startDeadEffect. After a figure
 * has gone back, isVisible stays true, so the point spawns again only after Reset.
 */
#include "game/enemies/spawned/EnemyManager.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/ParticleManager.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyAppear.h"
#include "game/enemies/spawned/EnemyDeadMode.h"
#include "game/enemies/spawned/EnemyParticleDead.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/PlayerAttribute.h"
#include <utility>

static constexpr float BAR_STAYS = 0.4f;  // seconds after its death
static constexpr Vec3 WOLF_RUNS_AT{0, 3, 0};

static void show(Ref<Node> part, bool shown) {
    if (part)
        part->setActive(shown);
}

// --- Coming and going ---

void EnemyManager::enabled() { SetNewEnemyLevel(EnemyRunState::self->enemyLevel); }
void EnemyManager::disabled() { giveBack(); }

void EnemyManager::SetNewEnemyLevel(int level) {
    // Before Reset, because giveBack ends a jump attack that is still going on, and Reset does not
    // touch isFlyHurt.
    giveBack();
    curEnemyLevel = level;
    Reset();
}

void EnemyManager::Reset() {
    isVisible = isActive = isDead = hasAttacked = isPressed = isPlayAction = isNormalHurt = false;
    isFlyNormal = isFlyNormalNotAttack = isFlyNormalNotFly = isCanJumpAttack = isJumpDead = isEnemyHurt = isTutorialEnemy = false;
    frostLeft = 0;
    enemyFlyNormal.SetState(EnemyFlyNormal::STATE_NONE);
}

void EnemyManager::giveBack() {
    if (!enemy || !ObjectPool::self)
        return;
    // Otherwise the slow motion and the hero's hasFlyEnemy would outlast the enemy that caused
    // them.
    endJumpDeath();
    enemy->manager = nullptr;
    // `enemy` is already null when the pool gets the node, so a further call of giveBack does
    // nothing.
    ObjectPool::self->addObject(std::exchange(enemy, nullptr)->node());
}

void EnemyManager::Recycle() {
    giveBack();
    node().setActive(false);
}

void EnemyManager::spawn() {
    isVisible = true;
    Node& figure = *ObjectPool::self->getObject(Random::current().pick(enemysTag));
    figure.setParent(*GameControl::self->items);
    figure.setLocalScale(node().localScale());
    figure.setActive(true);
    enemy = figure.component<Enemy>();
    enemy->manager = this;
    ResetOnPlayerRevive();
    EnemyReset();
}

// Also places a fresh figure in spawn. A dead enemy stays where it fell.
void EnemyManager::ResetOnPlayerRevive() {
    if (!enemy || isDead)
        return;
    enemy->node().setWorldPosition(node().worldPosition());
    enemy->node().setWorldTurn(node().worldTurn());
}

// The figure may come from the pool with parts left on or off by its last use, so the parts are
// set afresh here. In action mode `relive` stays hidden until wake.
void EnemyManager::EnemyReset() {
    curActionMode = isActionMode && enemy->isKind(Enemy::GHOUL);
    if (enemy->blood)
        GameConfig::gameInterface->ResetBlood(*enemy->blood, GameConfig::GetMaxHitpoint(curEnemyLevel), curEnemyLevel);
    for (const Ref<Node>& part : {enemy->relive, enemy->normalActiveCollider})
        show(part, !curActionMode);
    for (const Ref<Node>& part : {enemy->jumpAttack, enemy->airTarget, enemy->normalAttack, enemy->forzen})
        show(part, false);
    show(enemy->warnEffect, true);
    // The drawn mode is the index of the collider to switch on: ActionMode_Far is 2, so the third
    // is shown and the others are hidden. Outside action mode -1 matches none.
    const int woken = curActionMode ? Random::current().pick(actionMode) : -1;
    for (std::size_t i = 0; i < enemy->actionActiveCollider.size(); ++i)
        show(enemy->actionActiveCollider[i], int(i) == woken);
    enemy->ResumeAnimation();
    if (!curActionMode)
        PlayAnimation(enemy->runName);
    if (enemy->deadEffect)
        enemy->deadEffect->hide();
    if (enemy->enemyAppear)
        enemy->enemyAppear->Reset();
    enemy->showBlood(true);
}

// There are three entrances. One that drops is opened to blows by EnemyAppear on landing, a plain
// one is open at once, and one in action mode is opened by stepAlive at its key frame. isActive is
// set first, so a second call has no effect.
void EnemyManager::wake() {
    if (isActive || isDead)
        return;
    SetEnemyIsActive();
    show(enemy->jumpAttack, true);
    if (enemy->enemyAppear)
        return enemy->enemyAppear->OnStart();
    if (!curActionMode)
        return show(enemy->normalAttack, true);
    isPlayAction = true;
    show(enemy->relive, true);
    PlayAnimation(enemy->actionName);
}

// --- Clips and effects ---

void EnemyManager::PlayAnimation(const std::string& name) {
    // When a clip is passed over, animationName keeps the last one played, which stepAlive uses to
    // tell whether the enemy is running.
    if (name.empty() || IsForzenEffect())
        return;
    animationName = name;
    enemy->animation->play(name);
    if (enemy->isKind(Enemy::WOLF))
        enemy->model->setLocalPosition(name == enemy->runName ? WOLF_RUNS_AT : Vec3{});
}

float EnemyManager::GetAnimationTime(const std::string& name) const { return enemy->animation->length(name); }
void EnemyManager::StopAnimation() { enemy->animation->stop(); }
void EnemyManager::PlayParticle() { ParticleManager::Play(ParticleManager::GetParticleSystems(&node()), true); }
void EnemyManager::StopParticle() { GameConfig::StopParticle(&node()); }

void EnemyManager::SetForzenEffect(float time) {
    // Frost is refused while the action entrance plays. A new frost replaces the time that is left
    // and does not add to it.
    if (!isPlayAction)
        frostLeft = time;
}

// --- Each step ---

void EnemyManager::fixedStep(float dt) {
    const Ref<Hero> hero = Hero::self;
    if (!hero)
        return;
    // A pause comes before everything, then the wait for the hero, then frost, which holds living
    // and dead alike. ResumeAnimation in the last branch undoes what a pause or frost did in
    // earlier steps.
    if (hero->CheckGamePauseWithoutPlayerDead()) {
        if (enemy)
            enemy->PauseAnimation();
    } else if (!isVisible) {
        if (length(node().worldPosition() - hero->node().worldPosition()) < hero->enemyVisibleDistance)
            spawn();
    } else if (enemy && IsForzenEffect())
        stepFrost(dt);
    else if (enemy) {
        enemy->ResumeAnimation();
        isDead ? stepDead(dt) : stepAlive(dt);
    }
}

void EnemyManager::stepFrost(float dt) {
    frostLeft -= dt;
    enemy->PauseAnimation();
    // The step that uses up the frost also hides it; the clip goes on from the next step.
    show(enemy->forzen, IsForzenEffect());
}

void EnemyManager::stepAlive(float dt) {
    const Hero& hero = *Hero::self;
    if (isPlayAction) {
        // With actionKeyFrame 30 and totalActionFrame 60 the entrance holds the enemy back until
        // its clip is half over; the comparison then fails and normalAttack is shown.
        isPlayAction = enemy->animation->current()->normalisedTime() < float(enemy->actionKeyFrame) / float(enemy->totalActionFrame);
        return show(enemy->normalAttack, !isPlayAction);
    }
    if (hero.m_playerState == PlayerState::dead)
        return letGo();
    if (hero.superSkillStatus > 0)
        return;
    // Tested before hasFlyEnemy, which is true for the held enemy as well; the other way round it
    // would be paused along with the rest.
    if (isFlyHurt)
        return stepJumpAttack(dt);
    // fixedStep has just resumed the clip, so it has to be paused again in each step of another
    // enemy's jump attack.
    if (hero.hasFlyEnemy)
        return enemy->PauseAnimation();
    if (!enemy->animation->isPlaying() && !isFlyNormal)
        PlayAnimation(enemy->runName);
    if (enemyFlyNormal.Logic(dt))
        return;
    if (isNormalHurt)
        return stepHop(dt);
    // An enemy playing a hurt or attack clip stands still, and so does one that wake has not
    // reached yet.
    if (isActive && animationName == enemy->runName)
        enemy->node().move(enemy->node().ahead() * (enemy->runSpeed * dt));
    if (!GameConfig::IsMissPlayer(enemy->node().worldPosition()))
        return;
    GameConfig::countMissedEnemy();
    Recycle();
}

void EnemyManager::stepHop(float dt) {
    const float total = enemy->hurtTime;
    curNormalHurtTime = min(curNormalHurtTime + dt, total);
    // Place and height are taken from the start of the hop and not added up. With hurtTime 0.3,
    // hurtDistance 10 and hurtHeight 4 it is 5 back and 4 up at 0.15 s, and 10 back on the ground
    // at 0.3 s.
    const Vec3 back = Hero::self->GetForwardDirection() * (enemy->hurtDistance * curNormalHurtTime / total);
    enemy->node().moveToWorld(startNormalHurtPos + back
                              + enemy->node().up() * EnemyFlyNormal::heightAt(curNormalHurtTime, enemy->hurtHeight, total / 2));
    isNormalHurt = curNormalHurtTime < total;
    // stepAlive moves the enemy only while this clip is the last one played, so without it the
    // enemy would stay where it landed.
    if (!isNormalHurt)
        PlayAnimation(enemy->runName);
}

void EnemyManager::stepDead(float dt) {
    if ((curDeadTime += dt) >= BAR_STAYS)
        enemy->showBlood(false);
    // Without an effect the body lies there until the hero has passed it, and is not counted as
    // missed. With one, the effect waits for the death clip to end, except for a bomb, and its
    // active node keeps it from being started again.
    if (!enemy->deadEffect) {
        if (GameConfig::IsMissPlayer(enemy->node().worldPosition()))
            Recycle();
    } else if (!enemy->deadEffect->node().active() && (!enemy->animation->isPlaying() || enemy->isKind(Enemy::BOMB)))
        startDeadEffect();
}

void EnemyManager::startDeadEffect() {
    enemy->relive->setActive(false);
    EnemyDeadMode& ways = *enemy->deadEffect;
    ways.node().setActive(true);
    // A death in the air hands endJumpDeath to its effect as listener, so that time and camera
    // return to normal from there.
    if (isJumpDead) {
        ways.jumpDead->SetEnemyDeadListener({this, &EnemyManager::endJumpDeath}, *enemy);
        return ways.jumpDead->Reset();
    }
    // Without an entry in deadTrans for this death, the effect plays at the enemy's own place.
    ways.groundDead->node().setWorldPosition((curDeadTrans ? *curDeadTrans : enemy->node()).worldPosition());
    if (ways.groundAniDead)
        ways.groundAniDead->node().setActive(true);
    ways.groundDead->SetAnimation(ways.groundAniDead, *enemy);
    ways.groundDead->Reset();
}

void EnemyManager::describe(Description<EnemyManager>& d) { FIELDS(d, enemysTag, isActionMode, actionMode); }
