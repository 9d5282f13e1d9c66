#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include "game/abilities/ModelControl.h"
#include "game/abilities/skills/SkillManager.h"
#include "game/enemies/EnemyRunState.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/run/GameConfig.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAttribute.h"
#include <utility>

// Blows to and from a spawn-point enemy, its death, and the jump attack.

static constexpr int EXPERIENCE = 7, MOST_COINS = 3;
static constexpr int HURTS_DOUBLE = 6;  // from this level on
static constexpr int NO_TIP = -1;
static constexpr std::size_t AFTER_FLIGHT = 2;  // of Enemy::deadTrans

static IGameInterface& screens() { return IGameInterface::current(); }
static bool happens(int percent) { return Random::current().range(0, 100) < percent; }

int EnemyManager::health() const { return enemy->blood ? screens().GetBloodValue(*enemy->blood) : 0; }

void EnemyManager::AttackPlayer() {
    if (isDead || isFlyNormal || std::exchange(hasAttacked, true))
        return;
    PlayAnimation(enemy->attackName);
    Player::self->wound(curEnemyLevel < HURTS_DOUBLE ? 1 : 2);
    if (enemy->isKind(Enemy::BOMB))
        PlayDead(true, false);
}

bool EnemyManager::OnHurt(bool isLeft, Point hitPoint) {
    if (health() == 0 || isNormalHurt)
        return true;
    Player& hero = *Player::self;
    hero.attack();
    hero.modelControl->HitSound();
    const int damage = GameConfig::GetHitDamage();
    GameConfig::ShowLostLifeUI(hitPoint, damage);
    const bool killed = screens().UpdateBlood(*enemy->blood, damage);
    if (killed)
        CreateCoin();
    if (killed && !isFlyNormalNotFly && !IsForzenEffect() && happens(enemy->flyUpPercentage)) {
        isFlyNormal = true;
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
    if (enemy->hurtDistance > 0) {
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
    if (!screens().UpdateBlood(*enemy->blood, lostBlood))
        return;
    CreateCoin();
    PlayDead(true, false);
}

void EnemyManager::PlayDeadAsSuperSkill() {
    if (health() == 0)
        return;
    CreateCoin();
    Player::self->modelControl->HitSound();
    PlayDead(true, false);
}

void EnemyManager::CreateCoin() {
    const Node& collider = *enemy->normalAttack->child("collider");
    const BoxTrigger& box = *collider.component<BoxTrigger>();
    const Vec3 half = box.size * 0.5f;
    Random& random = Random::current();
    for (int count = random.range(1, MOST_COINS + 1); count > 0; --count)
        GameConfig::CreateOneCoin(collider.worldPosition() + box.centre
                                  + Vec3{random.range(-half.x, half.x), random.range(-half.y, 0.0f), random.range(-half.z, half.z)});
}

// One that flies dies, and counts, only when it has come down.
void EnemyManager::PlayDead(bool isNormalDead, bool haveExp) {
    if (isDead || (isNormalDead && isFlyNormal))
        return;
    isDead = true;
    isPressed = false;
    curDeadTime = frostLeft = 0;
    enemy->ResumeAnimation();
    if (enemy->blood)
        screens().SetBloodValue(*enemy->blood, 0);
    for (const Ref<Node>& part : {enemy->normalAttack, enemy->forzen})
        if (part)
            part->setActive(false);
    const bool far = length(enemy->node().worldPosition() - Player::self->node().worldPosition()) > enemy->deadDistance;
    const std::size_t way = !isNormalDead ? AFTER_FLIGHT : far && Random::current().chance(0.5f);
    curDeadTrans = way < enemy->deadTrans.size() ? enemy->deadTrans[way] : nullptr;
    if (!isNormalDead || curDeadTrans)
        PlayAnimation(way == AFTER_FLIGHT ? enemy->flyDeadName : way == 1 ? enemy->die2Name : enemy->die1Name);
    if (!enemy->isKind(Enemy::BOMB))
        countKill(haveExp);
}

void EnemyManager::countKill(bool haveExp) {
    if (!isFlyNormal)
        GameConfig::ShowComboAttackUI();
    if (haveExp && !Player::self->skillManager->IsPlayingSkill())
        GameConfig::AddSkillExperience(EXPERIENCE);
    PlayerAttribute& counts = *Player::self->attribute;
    counts.ShiguiCount += enemy->isKind(Enemy::GHOUL);
    counts.ShuguaiCount += enemy->isKind(Enemy::TREE);
    counts.WolfCount += enemy->isKind(Enemy::WOLF);
}

// --- The jump attack ---

bool EnemyManager::StartFlyHurt() {
    if (!enemy->jumpAttack || IsForzenEffect() || !isCanJumpAttack || !happens(enemy->jumpPercentage))
        return false;
    if (std::exchange(isFlyHurt, true))
        return true;
    enemy->normalAttack->setActive(false);
    if (enemy->blood)
        enemy->blood->setActive(false);
    StartCameraMove();
    flyStayTime = 0;
    isEnemyHurt = Player::self->hasFlyEnemyStart = true;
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
        screens().SetTipsShowIndex(NO_TIP);
}

void EnemyManager::StartCameraMove() {
    smoothfollow::self->SetCameraPosition(enemy->headTrans);
    Stage::current().timeScale = enemy->timeScale;
}

void EnemyManager::EndCameraMove() {
    Stage::current().timeScale = 1;
    if (smoothfollow::self && Player::self)
        smoothfollow::self->SetCameraPosition(Player::self->m_headTransform);
}

void EnemyManager::endJumpDeath() {
    EndCameraMove();
    Player::self->hasFlyEnemy = false;
}

bool EnemyManager::CheckFlyDown() const { return flyStayTime >= enemy->stayTime + (isTutorialEnemy ? enemy->addStayTime : 0); }
bool EnemyManager::CheckEnmeyHurtOnTouch() const { return !Player::self->hasFlyEnemy || isFlyHurt; }
