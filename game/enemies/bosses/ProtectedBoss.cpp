#include "game/enemies/bosses/ProtectedBoss.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/LevelAttribute.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/enemies/bosses/ClipCues.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

static constexpr int DAMAGE_SPREAD = 10;

void ProtectedBoss::created() { GameEventDispatcher::addListener(this, &ProtectedBoss::OnBossHurt); }

void ProtectedBoss::SetAttribute(int hitPoints, int blow) {
    maxHp = hitPoints;
    attack = blow;
}

void ProtectedBoss::Initalization() {
    if (curState != STATE_NONE)
        return;
    livingModel->setActive(true);
    deadModel->setActive(false);
    curHp = maxHp;
    GameConfig::gameInterface->ShowBusPrompt(false);
    playMusic();
    playEntrance();
    SetState(STATE_ACTION);
    fall(0);
    node().setWorldPosition(node().worldPosition());  // At once: on the way up from the roof he would fill the picture for a frame.
}

void ProtectedBoss::Reset() {
    if (std::exchange(curState, STATE_NONE) == STATE_NONE)
        return;
    stopEntrance();
    leaveView();
    GameConfig::gameInterface->SetBloodVisible(false, false);
    GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
    node().setActive(false);
}

void ProtectedBoss::showBar() const {
    GameConfig::gameInterface->SetBloodPercent(float(curHp) / float(maxHp), float(curSlideCount) / float(slideCount));
}
bool ProtectedBoss::reached(const KeyFrame& moment) const { return ani->current()->time() >= moment.of(ani->current()->length()); }

void ProtectedBoss::SetState(State state) {
    curState = state;
    curTime = 0;
    curSlideCount = 0;
    normalAttack->setActive(false);
    GameConfig::gameInterface->SetBloodVisible(true, false);
    GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
    showBar();
    switch (state) {
    case STATE_ACTION: ani->restart(actionName); break;
    case STATE_READY:
        ani->restart(readyName);
        ClipCues::show(hitEffect);
        AudioManager::PlayEffect(AudioManager::BossRoars);
        break;
    case STATE_ATTACK_1: ani->restart(attackName, attackSpeed); break;
    case STATE_ATTACK_2: isAttackPlayer = false; break;
    case STATE_HURT: ani->restart(hurtName); break;
    case STATE_DEAD:
        ani->restart(deadName);
        AudioManager::PlayEffect(AudioManager::BossDies);
        break;
    case STATE_NONE: break;
    }
}

void ProtectedBoss::Logic(float dt) {
    if (curState == STATE_NONE)
        return;
    const bool paused = GameConfig::IsGamePause();
    ani->setSpeed(paused ? 0 : curState == STATE_ATTACK_1 ? attackSpeed : 1);
    holdEntrance(paused);
    if (paused)
        return;
    keepInView();
    if (curState == STATE_ACTION)
        fall(dt);
    else if (curState == STATE_ATTACK_1)
        windUp(dt);
    else if (curState == STATE_DEAD)
        stepDeath();
    else if (!ani->isPlaying())
        SetState(STATE_ATTACK_1);
    else if (curState == STATE_ATTACK_2)
        strike();
}

// He falls straight down to the place that the bus will have reached by then.
void ProtectedBoss::fall(float dt) {
    curTime = min(curTime + dt, fallTime);
    const float share = curTime / fallTime;
    const Player& hero = *Player::self;
    node().moveToWorld(node().parent()->worldPosition()
                       + Vec3{0, fallHeight * (1 - share * share), hero.m_moveSpeed * hero.playTime * (fallTime - curTime)});
    if (curTime < fallTime)
        return;
    AudioManager::PlayEffect(AudioManager::BossLands);
    SetState(STATE_READY);
}

void ProtectedBoss::windUp(float dt) {
    if (curSlideCount > 0 && (untilWear -= dt) <= 0) {
        --curSlideCount;
        untilWear = backTime;
        showBar();
    }
    if (reached(keyFrame))
        SetState(STATE_ATTACK_2);
    else if (!normalAttack->active() && reached(slideKeyFrame)) {
        normalAttack->setActive(true);
        GameConfig::gameInterface->SetBloodVisible(true, true);
        GameConfig::gameInterface->SetTipsShowIndex(curHp == maxHp ? StoryInterface::Attack : StoryInterface::NONE);
    }
}

void ProtectedBoss::strike() {
    if (!reached(attackPlayer) || std::exchange(isAttackPlayer, true))
        return;
    ClipCues::show(hitEffect);
    AudioManager::PlayEffect(AudioManager::BossLands);
    Player::self->OnBusHurt(attack, true);
}

void ProtectedBoss::OnSwipe(bool, Point place) {
    if (curState != STATE_ATTACK_1)
        return;
    Player::self->attack();
    GameConfig::CreateBloodEffect(place);
    flinch();
    untilWear = slideInterval + backTime;
    ++curSlideCount;
    showBar();
    if (curSlideCount < slideCount)
        return;
    curHp = max(curHp - GameConfig::GetHitDamage(), 0);
    GameEventDispatcher::dispatcherEvent(BossHurtEvent());
}

void ProtectedBoss::OnSkillHurt() {
    if (curState != STATE_ATTACK_1)
        return;
    curHp = max(curHp - GameConfig::gameInterface->GetRoleCurrentAttack(-1) - Random::current().range(0, DAMAGE_SPREAD) - skillAddition, 0);
    flinch();
    GameEventDispatcher::dispatcherEvent(BossHurtEvent());
}

void ProtectedBoss::OnBossHurt(BossHurtEvent&) {
    if (curState != STATE_ATTACK_1)
        return;
    Player::self->modelControl->HitSound();
    SetState(curHp == 0 ? STATE_DEAD : STATE_HURT);
}

// The kill counts, and so ends the run, when the rubble has fallen.
void ProtectedBoss::stepDeath() {
    if (ani->isPlaying())
        return;
    if (livingModel->active()) {
        livingModel->setActive(false);
        ClipCues::show(deadModel);
        deadAni->restart(deadAni->defaultState()->name);
    } else if (!deadAni->isPlaying()) {
        Player::self->attribute->AddEnemyCount(LevelEnemyAttribute::Type_Enemy_Stone, 1);
        Reset();
    }
}

void ProtectedBoss::describe(Description<ProtectedBoss>& d) {
    FIELDS(d, actionName, readyName, attackName, hurtName, deadName, fallHeight, fallTime, attackSpeed, slideCount, slideInterval, backTime,
           skillAddition);
    FIELDS(d, slideKeyFrame, keyFrame, attackPlayer, normalAttack, livingModel, deadModel, hitEffect, ani, deadAni);
}
