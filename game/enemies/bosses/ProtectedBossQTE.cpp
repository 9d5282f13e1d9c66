#include "game/enemies/bosses/ProtectedBossQTE.h"
#include "engine/base/Random.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/LevelAttribute.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/enemies/bosses/BossStone.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/figure/ModelControl.h"
#include <utility>

static constexpr int START_QTE = 0;  // the tag of BeginQTE

// --- The fight as a whole ---

void ProtectedBossQTE::Initalization() {
    livingModel->setActive(true);
    deadModel->setActive(false);
    bossCollider->setActive(false);
    startGame = true;
    isBossStone = isFalling = false;
    curHp = maxHp;
    qteCount = 0;
    curDelay = 0;
    GameConfig::gameInterface->SetBloodPercent(1, 0);
    GameConfig::gameInterface->SetBloodVisible(true, false);
    playMusic();
    holdHero();
    playHero(Player::self->modelControl->qteName, 0);
    playRigs(*cameraAni, *cameraTargetAni, "fall");
    SetState(STATE_ACTION);
}

void ProtectedBossQTE::Reset() {
    if (!std::exchange(startGame, false))
        return;
    GameConfig::gameInterface->SetBloodVisible(false, false);
    releaseCameras();
    for (const Ref<BossStone>& stone : stoneList)
        ObjectPool::self->addObject(stone->node());
    stoneList.clear();
    node().setActive(false);
}

void ProtectedBossQTE::Revive() {
    if (!startGame || curHp == 0)
        return;
    BossCameraStop();
    for (const Ref<BossStone>& stone : stoneList)
        stone->OnHurt();
}

void ProtectedBossQTE::SetState(State state) {
    curState = state;
    curTime = 0;
    switch (state) {
    case STATE_ACTION: totalTime = play(actionName); break;
    case STATE_STAND: totalTime = play(standName); break;
    case STATE_FAILED: totalTime = play(failedName); break;
    case STATE_DROP:
        curStoneShift = Random::current().range(stoneShift.min, stoneShift.max);
        totalTime = play(curStoneShift >= 0 ? dropRightName : dropLeftName);
        break;
    default: break;
    }
}

void ProtectedBossQTE::step(float dt) {
    keepInView();
    if (curDelay > 0)
        rest(dt);
    else
        stepState(dt);
    if (startGame)
        stepStones(dt);
}

// Between two phases.
void ProtectedBossQTE::rest(float dt) {
    curDelay -= dt;
    if (curHp == 0)
        return;
    if (curDelay <= 0 && !isBossStone)
        return CreateBossCamera();
    curInterval = 0;
    if (!ani->isPlaying())
        SetState(STATE_STAND);
}

bool ProtectedBossQTE::passes(const KeyFrame& moment, float dt) const {
    const float time = moment.of(totalTime);
    return curTime >= time && curTime - dt <= time;
}

void ProtectedBossQTE::stepState(float dt) {
    curTime += dt;
    const bool clipIsOver = curTime >= totalTime;
    switch (curState) {
    case STATE_ACTION:
        if (passes(fallSoundKeyFrame, dt))
            AudioManager::PlayEffect(AudioManager::BossLands);
        if (clipIsOver)
            CreateBossCamera();
        break;
    case STATE_DROP:
        if (curInterval < 0 && curTime >= (curStoneShift >= 0 ? dropRightKeyFrame : dropLeftKeyFrame).of(totalTime))
            throwStone();
        if (clipIsOver)
            SetState(STATE_STAND);
        break;
    case STATE_FAILED:
        if (passes(hitEffectKeyFrame, dt))
            ClipCues::show(hitEffect);
        if (clipIsOver) {
            BossCameraStop();
            Player::self->wound();
            Player::self->schoolBus->dent();
        }
        break;
    case STATE_QTE: stepQte(); break;
    case STATE_DEAD: stepDeath(); break;
    default: break;
    }
}

// --- On the roof ---

void ProtectedBossQTE::playRigs(ClipPlayer& camera, ClipPlayer& target, std::string_view clip) {
    hideRigs();
    playRig(target, clip);
    playRig(camera, clip);
}

void ProtectedBossQTE::CreateBossCamera() {
    holdHero();
    playRigs(*cameraAni, *cameraTargetAni, "normal");
    playHero(Player::self->modelControl->qteName);
    SetState(STATE_QTE);
    curQTEGroup = &qteGroup.at(min(qteCount++, qteGroup.size() - 1));
    curQteIndex = curAttackIndex = curEffectIndex = curSoundIndex = 0;
    isPlayQte = false;
    stepQte();
}

void ProtectedBossQTE::stepQte() {
    if (const ClipState& camera = *cameraAni->current(); !isPlayQte && camera.time() >= bossQteKeyFrame.of(camera.length())) {
        isPlayQte = true;
        cues.start(ani->restart(qteName), qteTotalFrame);
    }
    if (!isPlayQte)
        return;
    playCues();
    if (CheckSpeedSlowDown() || Player::self->modelControl->isPlaying(GetPlayerQteName()))
        return;
    if (curHp > 0)
        return BossCameraStop();
    releaseCameras();
    SetState(STATE_DEAD);
}

void ProtectedBossQTE::playCues() {
    const std::vector<QTEConfig>& events = curQTEGroup->qteConfig;
    const auto due = [&](std::size_t index, const std::vector<int>& frames) {
        return index < events.size() && cues.reached(frames.at(std::size_t(events[index].qteId)));
    };
    ModelControl& hero = *Player::self->modelControl;
    if (curHp > 0 && due(curQteIndex, qteKeyFrame))
        GameEventDispatcher::dispatcherEvent(BeginQTE(events[curQteIndex++].solutionId, START_QTE));
    if (due(curAttackIndex, bossAttackKeyFrme) && bossAttackKeyFrme[std::size_t(events[curAttackIndex++].qteId)] > 0)
        curHp > 0 ? ChangeBossHp(GameConfig::GetHitDamage()) : hero.HitSound();
    if (curEffectIndex < qteEffectKeyFrame.size() && cues.reached(qteEffectKeyFrame[curEffectIndex])) {
        ClipCues::hideAll(qteEffect);
        ClipCues::show(qteEffect.at(curEffectIndex++));
    }
    if (curSoundIndex < soundKeyFrame.size() && cues.reached(soundKeyFrame[curSoundIndex])) {
        ++curSoundIndex;
        AudioManager::PlayEffect(AudioManager::Cue);
    }
    if (hero.handEffect)
        hero.handEffect->setActive(cues.reached(handEffectKeyFrame.min) && !cues.reached(handEffectKeyFrame.max));
}

void ProtectedBossQTE::failQte() {
    playRigs(*cameraFailedAni, *cameraTargetFailedAni, {});
    playHero(Player::self->modelControl->failedName);
    SetState(STATE_FAILED);
}

void ProtectedBossQTE::releaseCameras() {
    releaseHero();
    ClipCues::hideAll(qteEffect);
    hitEffect->setActive(false);
    if (const Ref<Node> hand = Player::self->modelControl->handEffect)
        hand->setActive(false);
}

void ProtectedBossQTE::BossCameraStop() {
    releaseCameras();
    isBossStone = true;
    SetState(curHp > 0 ? STATE_NONE : STATE_DEAD);
    curStoneCount = Random::current().range(bossStoneCount.min, bossStoneCount.max);
    curDelay = delay;
    bossCollider->setActive(true);
}

// --- Stones ---

void ProtectedBossQTE::throwStone() {
    --curStoneCount;
    curInterval = stoneInterval;
    Node& stone = *ObjectPool::self->getObject("BossStone");
    stone.setParent(*stonePoint);
    stone.setLocalPosition({});
    stone.setLocalTurn({});
    stone.setActive(true);
    stoneList.push_back(stone.component<BossStone>());
    stoneList.back()->Initalization(curStoneShift);
}

void ProtectedBossQTE::stepStones(float dt) {
    std::erase_if(stoneList, [dt](const Ref<BossStone>& stone) {
        stone->Logic(dt);
        if (stone->CheckObjectRecycle())
            ObjectPool::self->addObject(stone->node());
        return stone->CheckObjectRecycle();
    });
    if (!isBossStone || curDelay > 0 || curHp == 0 || curState == STATE_DROP)
        return;
    if (curStoneCount > 0) {
        if ((curInterval -= dt) < 0)
            SetState(STATE_DROP);
    } else if (stoneList.empty()) {
        isBossStone = false;
        curDelay = delay;
        bossCollider->setActive(false);
    }
}

// --- Health ---

void ProtectedBossQTE::ChangeBossHp(int lost) {
    if (!startGame || curHp == 0)
        return;
    curHp = max(curHp - lost, 0);
    Player::self->modelControl->HitSound();
    flinch();
    if (curHp == 0 && curState != STATE_QTE)
        SetState(STATE_DEAD);
    GameConfig::gameInterface->SetBloodPercent(float(curHp) / float(maxHp), 0);
}

void ProtectedBossQTE::stepDeath() {
    if (isFalling) {
        if (!bossDeadAni->isPlaying())
            Reset();
        return;
    }
    isFalling = true;
    livingModel->setActive(false);
    deadModel->setActive(true);
    bossDeadAni->restart(deadName);
    for (const Ref<BossStone>& stone : stoneList)
        stone->OnHurt();
    Player::self->attribute->AddEnemyCount(LevelEnemyAttribute::Type_Enemy_Stone, 1);
    AudioManager::PlayEffect(AudioManager::BossDies);
}

void ProtectedBossQTE::describe(Description<ProtectedBossQTE>& d) {
    FIELDS(d, actionName, qteName, failedName, deadName, dropLeftName, dropRightName, standName, delay, stoneInterval, skillLostBlood,
           mustSkillLostBlood);
    FIELDS(d, qteTotalFrame, qteKeyFrame, bossAttackKeyFrme, qteEffectKeyFrame, soundKeyFrame, handEffectKeyFrame, fallSoundKeyFrame,
           dropLeftKeyFrame, dropRightKeyFrame, hitEffectKeyFrame, bossQteKeyFrame);
    FIELDS(d, bossDeadAni, cameraAni, cameraTargetAni, cameraFailedAni, cameraTargetFailedAni, livingModel, deadModel, stonePoint, hitEffect,
           bossCollider, qteEffect, qteGroup, bossStoneCount, stoneShift);
}
