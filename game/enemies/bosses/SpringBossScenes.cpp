#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "game/basics/AudioManager.h"
#include "game/basics/LevelAttribute.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/enemies/bosses/SpringBoss.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/run_screens/qte/BossBattleManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

// The cut scenes of the holiday boss: its entrance, the exchanges of blows, the hero's failure and its death.

static constexpr int START_QTE = 0, HIDE_KEYS = 1, SHOW_KEYS = 2;  // tags of BeginQTE
static constexpr std::size_t FIRST = 0, FINISHING = 1;             // entries of qteInfo
static constexpr float AT_ONCE = 0.01f;

static void tellOverlay(std::size_t layout, int tag) { GameEventDispatcher::dispatcherEvent(BeginQTE(int(layout), tag)); }

void SpringBoss::setInQte(bool inQte) {
    if (GameRunUI::instance)
        GameRunUI::instance->setSprineBossInQTE(inQte);
}

Ref<Node> SpringBoss::GetBossCameraTrans() const {
    const Ref<Camera> camera = node().componentBelow<Camera>(false);
    return camera ? &camera->node() : nullptr;
}

// --- The entrance ---

void SpringBoss::startAction() {
    holdHero();
    playHero(playerActionName, 0);
    playRig(*cameraActionAni);
    totalAniTime = play(actionName);
    cues.start(ani->current(), bossActionEffect.totalFrame);
}

void SpringBoss::stepAction() {
    cues.showEffect(bossActionEffect.actionEffectInfo, allEffects);
    cues.playSound(bossActionEffect.soundKeyFrame, bossActionEffect.soundId);
    if (curAniTime < totalAniTime)
        return;
    ClipCues::hideAll(allEffects);
    SetState(STATE_QTE);
}

// --- An exchange of blows ---

void SpringBoss::startQte() {
    endTutorial();
    setInQte(true);
    curQTEInfo = &qteInfo.at(std::exchange(firstQte, false) ? FIRST : CheckDead() ? FINISHING : std::size_t(qteId.at(curQteId++ % qteId.size())));
    curQTEGroup = &curQTEInfo->qteGroup.at(min(qteCount, curQTEInfo->qteGroup.size() - 1));
    curQteIndex = 0;
    curDelay = 0;
    holdHero();
    hideRigs();
    playRig(*cameraQteAni.at(std::size_t(curQTEInfo->qteCameraIndex)));
    playHero(curQTEInfo->playerQteName);
    play(curQTEInfo->qteName);
    cues.start(ani->current(), curQTEInfo->qteTotalFrame);
    bossCollider->setActive(false);
    normalAttack->setActive(false);
    GameConfig::gameInterface->SetFirecrackerIcon(false);
}

void SpringBoss::playQteCues() {
    sendNextQte();
    if (cues.nextBlow(curQTEInfo->bossAttackKeyFrme))
        OnHurt();
    cues.showEffect(curQTEInfo->qteEffectInfo, allEffects);
    cues.playSound(curQTEInfo->soundKeyFrame, curQTEInfo->soundId);
}

// The first exchange only clears the display of its keys, and a beaten boss asks for taps only to teach them.
void SpringBoss::sendNextQte() {
    const std::vector<QTEConfig>& events = curQTEGroup->qteConfig;
    if (curQteIndex >= events.size() || !cues.reached(curQTEInfo->qteKeyFrame.at(std::size_t(events[curQteIndex].qteId))))
        return;
    const bool guided = BossBattleManager::instance && BossBattleManager::instance->isInQteGuide();
    if (CheckDead() && !guided)
        return;
    const std::size_t number = curQteIndex++;
    tellOverlay(guided ? number : std::size_t(events[number].solutionId), CheckDead() || bHasPassedFirstQTE ? START_QTE : HIDE_KEYS);
}

void SpringBoss::endQte() {
    if (CheckDead())
        SetState(STATE_DEAD);
    else
        closeQte();
    bCanStartLastQTE = bHasStartLastQTE = false;
    tellOverlay(curQteIndex, SHOW_KEYS);
    setInQte(false);
    if (!std::exchange(bIsAngryInQTE, false) || CheckDead())
        return;
    turnAngry();
    while (posAngryHP < vecAngryHP.size() && vecAngryHP[posAngryHP] > curLastHp)
        ++posAngryHP;
    posAngryHP = min(posAngryHP, vecAngryHP.size() - 1);
}

// --- A missed target ---

void SpringBoss::startFailure() {
    hideRigs();
    playRig(*cameraFailedAni);
    play(failedName);
    playHero(playerFailedName);
}

void SpringBoss::stepFailure() {
    if (cameraFailedAni->isPlaying())
        return;
    closeQte();
    setInQte(false);
    Hero::self->wound();
    if (Hero::self->attribute->CurHp() > 0)
        GameConfig::gameInterface->SetFirecrackerIcon(true);
}

// --- Its end ---

// It dies only of a finishing blow. Beaten in any other way, it turns dizzy and waits for that.
void SpringBoss::stepDeath() {
    if (preState != STATE_QTE) {
        isEnemyAppear = false;
        curDelay = AT_ONCE;
        SetState(STATE_NONE);
        GameConfig::DeleteAllEnemys(true);
        return Hero::self->modelControl->ResetPlayerHurt();
    }
    if (!std::exchange(isPlayDead, true)) {
        hideRigs();
        ClipCues::hideAll(allEffects);
        playRig(*cameraDeadAni);
        play(deadName);
        Hero::self->modelControl->PlayStand();
        return AudioManager::PlayEffect(AudioManager::BossDies);
    }
    if (ani->isPlaying())
        return;
    GameConfig::CreateEffect("boss_burst", bossCollider->worldPosition());
    releaseHero();
    SetState(STATE_NONE);
    startGame = false;
    node().setActive(false);
    Hero::self->attribute->AddEnemyCount(LevelEnemyAttribute::Type_Enemy_Stone, 1);
}
