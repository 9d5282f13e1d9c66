/*
 * Decides what a touch, a swipe or a skill does to the enemy and to the hero. OnSwipe first tries
 * for a jump attack and otherwise gives an ordinary blow through OnHurt, which ends in a hop, a
 * flight or a death. Deaths on the ground, after a flight and in the air meet in PlayDead, which
 * sets the flags that fixedStep acts on. A jump attack changes state beyond this enemy, namely the
 * time scale, the camera and the hero's hasFlyEnemy, and endJumpDeath puts these back.
 */
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Stage.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/forest/TargetArea.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/skills/SkillManager.h"
#include <utility>

// Blows to and from a spawn-point enemy, its death, and the jump attack.

static constexpr int EXPERIENCE = 7, MOST_COINS = 3;
static constexpr int HURTS_DOUBLE = 6;                   // from this level on
static constexpr float HELD_AHEAD = 24, HELD_ABOVE = 9;  // of the hero, in a jump attack
static constexpr float PULL = 24;                        // towards that place: shares of the way in a second of game time
static constexpr std::size_t AFTER_FLIGHT = 2;           // of Enemy::deadTrans

// An enemy without a blood bar has health 0, and ordinary blows then pass without effect.
int EnemyManager::health() const { return enemy->blood ? GameConfig::gameInterface->GetBloodValue(*enemy->blood) : 0; }

void EnemyManager::AttackPlayer() {
    // hasAttacked is set last, when the other tests have let the attack through, so touching a
    // frozen enemy does not use up its one attack.
    if (isDead || isFlyNormal || IsForzenEffect() || Player::self->hasFlyEnemy || std::exchange(hasAttacked, true))
        return;
    PlayAnimation(enemy->attackName);
    // Level 5 takes 1 from the hero, level 6 takes 2.
    Player::self->wound(curEnemyLevel < HURTS_DOUBLE ? 1 : 2);
    if (enemy->isKind(Enemy::BOMB))
        PlayDead(true, false);
}

void EnemyManager::OnSwipe(bool isLeft, Point place) {
    // While an enemy is held in the air, swipes at the others are ignored.
    if (isDead || !CheckEnmeyHurtOnTouch())
        return;
    // StartFlyHurt changes state when it succeeds, so it is asked last and not for an enemy that
    // is held, hopping or flying. A held enemy goes straight on to lose a coin and no blood.
    if (!isFlyHurt && (isNormalHurt || isFlyNormal || !StartFlyHurt())) {
        OnHurt(isLeft, place);
        return;
    }
    Player::self->attack();
    OnFlyHurt();
    GameConfig::CreateOneCoin(place);
    GameConfig::ShowComboAttackUI();
}

bool EnemyManager::OnHurt(bool isLeft, Point hitPoint) {
    // A hopping enemy can't be hit again until it lands. True is also the answer when the blow had
    // no effect.
    if (health() == 0 || isNormalHurt)
        return true;
    Player& hero = *Player::self;
    hero.attack();
    hero.modelControl->HitSound();
    const int damage = GameConfig::GetHitDamage();
    GameConfig::ShowLostLifeUI(hitPoint, damage);
    const bool killed = GameConfig::gameInterface->UpdateBlood(*enemy->blood, damage);
    if (killed)
        CreateCoin();
    // The flight replaces the usual death: PlayDead is left to EnemyFlyNormal, which calls it
    // after the fall.
    if (killed && !isFlyNormalNotFly && !IsForzenEffect() && Random::current().happens(enemy->flyUpPercentage)) {
        isFlyNormal = true;
        // stepAlive returns early while this is set and would not get as far as the flight.
        isPlayAction = false;
        GameConfig::ShowComboAttackUI();
        enemyFlyNormal.OnStart();
        return false;
    }
    StopAnimation();
    PlayAnimation(isLeft ? enemy->leftHurtName : enemy->rightHurtName);
    if (killed) {
        PlayDead(true, true);
        return false;
    }
    GameConfig::CreateBloodEffect(hitPoint);
    // The hop is measured from this place, with the enemy turned against the hero's direction. A
    // frozen enemy loses blood but stays put.
    if (enemy->hurtDistance > 0 && !IsForzenEffect()) {
        isNormalHurt = true;
        curNormalHurtTime = 0;
        startNormalHurtPos = enemy->node().worldPosition();
        enemy->node().setWorldTurn(Turn::towards(-hero.GetForwardDirection()));
    }
    return true;
}

void EnemyManager::OnSkillHurt(int lostBlood) {
    isDead = isDead || !enemy->blood;
    if (health() == 0)
        return;
    GameConfig::ShowLostLifeUI(enemy->node().worldPosition(), lostBlood);
    StopAnimation();
    PlayAnimation(Random::current().chance(0.5f) ? enemy->leftHurtName : enemy->rightHurtName);
    if (!GameConfig::gameInterface->UpdateBlood(*enemy->blood, lostBlood))
        return;
    CreateCoin();
    // Death by a skill brings no skill experience, hence the false.
    PlayDead(true, false);
}

void EnemyManager::PlayDeadAsSuperSkill() {
    // PlayDead empties the blood bar, so a second touch of the same skill stops here and brings no
    // more coins.
    if (health() == 0)
        return;
    CreateCoin();
    Player::self->modelControl->HitSound();
    PlayDead(true, false);
}

void EnemyManager::CreateCoin() {
    const TargetArea box(*enemy->normalAttack->child("collider"));
    for (int count = Random::current().range(1, MOST_COINS + 1); count > 0; --count) {
        Point place = box.randomPoint();
        // A point above the centre is mirrored below it: with the centre at 10, 14 becomes 6,
        // while 7 stays 7.
        place.y = box.centre.y - std::abs(place.y - box.centre.y);  // in the lower half
        GameConfig::CreateOneCoin(place);
    }
}

// One that flies dies, and counts, only when it has come down.
void EnemyManager::PlayDead(bool isNormalDead, bool haveExp) {
    // A thrown enemy can't die in the ordinary way, so a skill that hits it in flight leaves the
    // death to the end of the fall.
    if (isDead || (isNormalDead && isFlyNormal))
        return;
    isDead = true;
    isPressed = false;
    // The frost must go before the death clip is played, because PlayAnimation does nothing on a
    // frozen enemy and fixedStep would not reach stepDead.
    curDeadTime = frostLeft = 0;
    enemy->ResumeAnimation();
    if (enemy->blood)
        GameConfig::gameInterface->SetBloodValue(*enemy->blood, 0);
    for (const Ref<Node>& part : {enemy->normalAttack, enemy->airTarget, enemy->forzen})
        if (part)
            part->setActive(false);
    const bool far = length(enemy->node().worldPosition() - Player::self->node().worldPosition()) > enemy->deadDistance;
    // The index into deadTrans, which also picks the clip. With deadDistance 50, an enemy 40 away
    // gets 0, and one 60 away gets 0 or 1 by chance.
    const std::size_t way = !isNormalDead ? AFTER_FLIGHT : far && Random::current().chance(0.5f);
    curDeadTrans = way < enemy->deadTrans.size() ? enemy->deadTrans[way] : nullptr;
    // An ordinary death without a place of its own plays no clip.
    if (!isNormalDead || curDeadTrans)
        PlayAnimation(way == AFTER_FLIGHT ? enemy->flyDeadName : way == 1 ? enemy->die2Name : enemy->die1Name);
    if (!enemy->isKind(Enemy::BOMB))
        countKill(haveExp);
}

void EnemyManager::countKill(bool haveExp) {
    // For a thrown enemy OnHurt has already shown the combo at the killing blow.
    if (!isFlyNormal)
        GameConfig::ShowComboAttackUI();
    if (haveExp && !Player::self->skillManager->IsPlayingSkill())
        GameConfig::AddSkillExperience(EXPERIENCE);
    PlayerAttribute& counts = *Player::self->attribute;
    // Each comparison adds 1 or 0, so a kill raises the count of its own kind.
    counts.ShiguiCount += enemy->isKind(Enemy::GHOUL);
    counts.ShuguaiCount += enemy->isKind(Enemy::TREE);
    counts.WolfCount += enemy->isKind(Enemy::WOLF);
}

// --- The jump attack ---

bool EnemyManager::StartFlyHurt() {
    // The chance is drawn last, when a jump attack is possible at all. False makes OnSwipe give an
    // ordinary blow.
    if (!enemy->jumpAttack || IsForzenEffect() || !isCanJumpAttack || !Random::current().happens(enemy->jumpPercentage))
        return false;
    // If it is already held, camera, clock and counts are left as they are.
    if (std::exchange(isFlyHurt, true))
        return true;
    enemy->normalAttack->setActive(false);
    enemy->airTarget->setActive(true);
    enemy->showBlood(false);
    StartCameraMove();
    flyStayTime = 0;
    isEnemyHurt = Player::self->hasFlyEnemy = Player::self->hasFlyEnemyStart = true;
    // True for the first enemy held while the flag is still unset; CheckFlyDown gives that one
    // extra time.
    isTutorialEnemy = !std::exchange(EnemyRunState::self->isFirstJumpEnemyTutorial, true);
    ++Player::self->attribute->FlyEnemyCount;
    return true;
}

void EnemyManager::OnFlyHurt() {
    Player::self->modelControl->HitSound();
    StopAnimation();
    PlayAnimation(enemy->flyHurtName);
    isEnemyHurt = false;
    if (isTutorialEnemy)
        GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
}

// It is drawn to a place just before the hero's weapon. The slow motion ends with its death effect.
void EnemyManager::stepJumpAttack(float dt) {
    const Player& hero = *Player::self;
    const Vec3 ahead = hero.GetForwardDirection();
    const Point held = hero.node().worldPosition() + ahead * HELD_AHEAD + Vec3{0, HELD_ABOVE, 0};
    // The hero's own step is added whole so that the enemy keeps up, and then a share of the gap
    // is closed: at dt 0.01 it is 0.24. The limit of 1 keeps a long step from overshooting.
    enemy->node().move(ahead * hero.curSpeed + (held - enemy->node().worldPosition()) * min(PULL * dt, 1.0f));
    flyStayTime += dt;
    if (isEnemyHurt)
        StopAnimation();
    if (!CheckFlyDown())
        return;
    // Set before startDeadEffect, which chooses the effect in the air by it. The effect is started
    // here directly and does not wait for the clip.
    isJumpDead = true;
    PlayDead(false, true);
    startDeadEffect();
}

// It falls to the road, and time runs on as usual.
void EnemyManager::letGo() {
    // stepAlive calls this in each step while the hero is dead. endJumpDeath clears isFlyHurt, so
    // the enemy is put down once.
    if (!isFlyHurt)
        return;
    endJumpDeath();
    isEnemyHurt = false;
    Point place = enemy->node().worldPosition();
    place.y = node().worldPosition().y;
    enemy->node().setWorldPosition(place);
    enemy->airTarget->setActive(false);
    enemy->normalAttack->setActive(true);
    enemy->showBlood(true);
    PlayAnimation(enemy->runName);
}

void EnemyManager::StartCameraMove() {
    smoothfollow::self->SetCameraPosition(enemy->headTrans);
    Stage::current().timeScale = enemy->timeScale;
}

void EnemyManager::EndCameraMove() {
    // Time is set right even when the camera or the hero no longer exists.
    Stage::current().timeScale = 1;
    if (smoothfollow::self && Player::self)
        smoothfollow::self->SetCameraPosition(Player::self->m_headTransform);
}

void EnemyManager::endJumpDeath() {
    // Reached from giveBack, letGo and the death effect, whichever comes first. The later calls do
    // nothing, and an enemy that was not held can't end another's slow motion.
    if (!std::exchange(isFlyHurt, false))
        return;
    EndCameraMove();
    if (Player::self)
        Player::self->hasFlyEnemy = false;
}

// With stayTime 5 and addStayTime 3 the lesson's enemy is held for 8 seconds and others of its
// kind for 5.
bool EnemyManager::CheckFlyDown() const { return flyStayTime >= enemy->stayTime + (isTutorialEnemy ? enemy->addStayTime : 0); }
bool EnemyManager::CheckEnmeyHurtOnTouch() const { return !Player::self->hasFlyEnemy || isFlyHurt; }
