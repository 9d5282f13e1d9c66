#include "game/enemies/bosses/SpringBoss.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/basics/Constants.h"
#include "game/level_map/rules/StoryInterface.h"
#include "game/run_screens/GameRunUI.h"
#include "game/run_screens/display/QuenthHelp.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <utility>

static constexpr int FIRST_QTE_DAMAGE = 100;
static constexpr float AT_ONCE = 0.01f;  // a calm that lasts one step

// --- The fight as a whole ---

void SpringBoss::Initalization(Ref<Node> enemyGroup) {
    startGame = firstQte = true;
    bHasPassedFirstQTE = bCanStartLastQTE = bHasStartLastQTE = bIsAngryInQTE = isEnemyAppear = isTutorialTouch = isTutorialStart = false;
    curLastHp = GameConfig::gameInterface->GetCurrentNianBossHp();
    isTutorial = ObjectPool::self->ReadSpringBossTutorial();
    wave.setUp(GameConfig::gameInterface->GetBossStepCfgVO(GameConfig::gameInterface->GetNianBossStep() + 1));
    wave.enemyGroup = enemyGroup;
    lostBloodAll = 0;
    curDelay = 0;
    qteCount = curQteId = posAngryHP = 0;
    const std::vector<int>* angry = GameConfig::gameInterface->GetCurVecAngryHP_();
    vecAngryHP = angry ? *angry : std::vector<int>();
    normalAttack->setActive(false);
    bossCollider->setActive(false);
    EndFirecracker();
    ClipCues::hideAll(allEffects);
    GameConfig::gameInterface->ChangeNianBossHp(0);
    playMusic();
    SetState(STATE_ACTION);
}

void SpringBoss::Restart() {
    releaseHero();
    wave.recycleAll();
    curState = STATE_NONE;
    startGame = isTutorialStart = false;
    curLastHp = 0;
    node().setActive(false);
}

void SpringBoss::Account() {
    if (lostBloodAll > 0)
        GameConfig::gameInterface->SaveNianBossHp(std::exchange(lostBloodAll, 0));
}

void SpringBoss::SetState(State state) {
    preState = std::exchange(curState, state);
    curAniTime = 0;
    switch (state) {
    case STATE_ACTION: startAction(); break;
    case STATE_QTE: startQte(); break;
    case STATE_FAILED: startFailure(); break;
    case STATE_STAND: play(standName); break;
    case STATE_CALL:
        bHasPassedFirstQTE = true;
        totalAniTime = play(callName);
        break;
    case STATE_DEAD:
        isPlayDead = false;
        GameConfig::DeleteAllEnemys(false);
        break;
    case STATE_DIZZY:
        totalAniTime = play(dizzyName);
        curDizzyTime = 0;
        isDizzyState = true;
        break;
    case STATE_NONE: break;
    }
}

void SpringBoss::step(float dt) {
    wave.forgetDead();
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_FIRECRACKER))
        return burnFirecracker(dt);
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        return;
    if (curDelay > 0 && !wave.anyAlive())
        return rest(dt);
    if (bCanStartLastQTE && !bHasStartLastQTE) {
        bHasStartLastQTE = true;
        wave.recycleAll();
        SetState(STATE_QTE);
    }
    stepState(dt);
    if (!bHasStartLastQTE)
        stepWave(dt);
    else if (curState == STATE_STAND && curDelay <= 0)
        ResetLastQTE();
}

void SpringBoss::stepState(float dt) {
    curAniTime += dt;
    switch (curState) {
    case STATE_ACTION: stepAction(); break;
    case STATE_QTE:
        playQteCues();
        if (!ani->isPlaying())
            endQte();
        break;
    case STATE_FAILED: stepFailure(); break;
    case STATE_CALL: stepCall(); break;
    case STATE_DEAD: stepDeath(); break;
    case STATE_DIZZY: stepDizzy(dt); break;
    default: break;
    }
}

// The calm before a wave or a dizzy spell.
void SpringBoss::rest(float dt) {
    if ((curDelay -= dt) > 0)
        return;
    if (isEnemyAppear) {
        wave.begin(curLastHp);
        bossCallCount = bossCallTimer != 0 ? bossCallTimer - 1 : int(wave.length() / (ani->length(callName) + callInterval));
    } else if (!bHasStartLastQTE) {
        ++qteCount;
        SetState(STATE_DIZZY);
    }
}

// A scene or a dizzy spell is over: it stands, and after a calm the next wave comes.
void SpringBoss::closeQte() {
    releaseHero();
    ClipCues::hideAll(allEffects);
    normalAttack->setActive(false);
    bossCollider->setActive(true);
    curDelay = delay;
    isEnemyAppear = true;
    SetState(STATE_STAND);
}

// --- Minions ---

void SpringBoss::stepWave(float dt) {
    if (!isEnemyAppear || curDelay > 0 || curLastHp < 1 || curState == STATE_DIZZY)
        return;
    if (!wave.allMade()) {
        if (!wave.isDue(dt))
            return;
        if (wave.noneMade())
            SetState(STATE_CALL);
        wave.CreateAEnemy(curLastHp);
    } else if (!wave.anyAlive()) {
        isEnemyAppear = false;
        curDelay = delay;
    }
}

void SpringBoss::stepCall() {
    if (curAniTime >= totalAniTime + wave.between())
        SetState(bossCallCount-- < 1 ? STATE_STAND : STATE_CALL);
    else if (!ani->isPlaying())
        ani->fadeTo(standName);
}

// --- Dizziness ---

void SpringBoss::stepDizzy(float dt) {
    if (isDizzyState && curAniTime < totalAniTime)
        return;
    isDizzyState = false;
    normalAttack->setActive(true);
    if (isTutorial && !std::exchange(isTutorialStart, true))
        GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::Attack);
    if (isTutorial && !isTutorialTouch)
        return;
    if ((curDizzyTime += dt) < dizzyTime)
        return;
    endTutorial();
    closeQte();
}

void SpringBoss::endTutorial() {
    if (!isTutorialStart)
        return;
    isTutorial = isTutorialTouch = isTutorialStart = false;
    ObjectPool::self->SaveSpringBossTutorial();
    GameConfig::gameInterface->SetTipsShowIndex(StoryInterface::NONE);
}

void SpringBoss::OnSwipe(bool, Point place) {
    GameConfig::CreateBloodEffect(place);
    Hero::self->attack();
    OnTouchHurt();
}

// The hurt clip ends in the dizzy pose, so nothing has to follow it.
void SpringBoss::OnTouchHurt() {
    if (!startGame)
        return;
    play(hurtName);
    isTutorialTouch = isTutorialStart;
    ChangeBossHp(GameConfig::gameInterface->GetBossLevelAttack_(BossAttackType::ATK_TOUCH));
    GameConfig::gameInterface->UpdateComboCount(-1);
}

float SpringBoss::LightingFirecracker() {
    ClipCues::show(firecracker);
    GameConfig::DeleteAllEnemys(false);
    normalAttack->setActive(false);
    firecrackerIndex = firecrackerSoundIndex = 0;
    if (CheckDead())
        return firecrackerTime;
    SetState(STATE_DIZZY);
    curDelay = min(curDelay, AT_ONCE);
    return firecrackerTime;
}

void SpringBoss::burnFirecracker(float dt) {
    if (curState == STATE_CALL)
        stepState(dt);
    else
        curAniTime += dt;  // of the clip that plays meanwhile
    const float burnt = firecrackerTime - ItemsFactory::factory->GetItemValue(ITEM_FIRECRACKER);
    if (firecrackerIndex < firecrackerKeyTime.size() && burnt >= firecrackerKeyTime[firecrackerIndex]) {
        ++firecrackerIndex;
        AudioManager::PlayEffect(AudioManager::Firecracker);
        ChangeBossHp(firecrackerLostBlood);
    }
    if (firecrackerSoundIndex < firecrackerSoundTime.size() && burnt >= firecrackerSoundTime[firecrackerSoundIndex]) {
        ++firecrackerSoundIndex;
        AudioManager::PlayEffect(AudioManager::StoneFlies);
    }
}

// --- Health ---

void SpringBoss::OnSkillHurt() {
    if (startGame)
        ChangeBossHp(skillLostBlood);
}

void SpringBoss::OnHurt() {
    const WingControl& wing = *Hero::self->wingControl;
    int attack = GameConfig::gameInterface->GetRoleCurrentAttack(-1) + (wing.CheckWingType(WING_ATTACK) ? int(wing.GetWingValue()) : 0);
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_DOUBLEATTACK))
        attack = int(float(attack) * Constants::NUM_ATTACK_MULTIPLE);
    ChangeBossHp(bHasPassedFirstQTE ? int(multiple * float(attack)) : FIRST_QTE_DAMAGE);
}

void SpringBoss::ChangeBossHp(int attack) {
    const int lost = min(attack, curLastHp);
    lostBloodAll += lost;
    curLastHp -= lost;
    GameConfig::gameInterface->ChangeNianBossHp(lost);
    Hero::self->modelControl->HitSound();
    flinch();
    if (curLastHp == 0 && GameRunUI::instance)
        GameRunUI::instance->setSprineBossNoHP(true);
    const bool lastBeat = curLastHp <= GameConfig::gameInterface->GetCurLastBeatHP_() && curState != STATE_DEAD && !bHasStartLastQTE;
    bCanStartLastQTE = bCanStartLastQTE || lastBeat;
    if (lastBeat || curLastHp == 0)
        return GameConfig::gameInterface->SetFirecrackerIcon(false);
    if (posAngryHP >= vecAngryHP.size() || curLastHp >= vecAngryHP[posAngryHP])
        return;
    if (curState == STATE_QTE)
        bIsAngryInQTE = true;
    else {
        ++posAngryHP;
        turnAngry();
    }
}

// The lesson ends with the dizzy spell that it explains, however that ends.
void SpringBoss::turnAngry() {
    endTutorial();
    GameConfig::gameInterface->PlayQuenthBossAngry();
    isDizzyState = false;
    closeQte();
}

void SpringBoss::ResetLastQTE() {
    if (!startGame)
        return;
    if (Hero::self->attribute->CurHp() >= 1 && bHasStartLastQTE && !CheckDead()) {
        curQteId = 0;
        qteCount = 1;
        closeQte();
        SetState(STATE_QTE);
    } else if (CheckDead()) {
        SetState(STATE_DEAD);
        bCanStartLastQTE = bHasStartLastQTE = false;
    }
}

void SpringBoss::describe(Description<SpringBoss>& d) {
    FIELDS(d, actionName, playerActionName, failedName, playerFailedName, callName, deadName, standName, dizzyName, hurtName);
    FIELDS(d, firecrackerLostBlood, skillLostBlood, firecrackerTime, firecrackerKeyTime, firecrackerSoundTime, delay, multiple, dizzyTime,
           callInterval, bossCallTimer);
    FIELDS(d, cameraActionAni, cameraFailedAni, cameraDeadAni, cameraQteAni, bossCollider, normalAttack, firecracker, allEffects, bossActionEffect,
           qteInfo, qteId);
}
