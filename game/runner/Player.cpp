#include "game/runner/Player.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/CharacterController.h"
#include "engine/world/SplinePath.h"
#include "game/basics/RunLevel.h"
#include "game/basics/RunRoad.h"
#include "game/core/GameDataManager.h"
#include "game/run_screens/display/FingerTrail.h"
#include "game/runner/AirCross.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GuideSign.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerLife.h"
#include "game/runner/PlayerModel.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/PlayerNavi.h"
#include "game/runner/PlayerReset.h"
#include "game/runner/PlayerView.h"
#include "game/runner/WaveDefend.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/Chase.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/fight/RunBoss.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/pets/PetCoinManager.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/pets/PetFailed.h"
#include "game/runner/pets/SkillPetChange.h"
#include "game/runner/skills/SkillManager.h"
#include <cmath>
#include <utility>

static constexpr float LEAST_PROGRESS = 0.1f;  // units a step: less is none
static constexpr int STUCK_STEPS = 3;
static constexpr float COMBO_TIME = 0.2f;
static constexpr float DEFEND_ACTIVE_BONUS = 500;

Ref<Player> Player::self;

template <class T> static Ref<T> partOf(Node& node) {
    const Ref<T> part = node.component<T>();
    return part ? part : node.add<T>();
}

void Player::created() {
    self = this;
    Hero::self = this;
    controller = partOf<CharacterController>(node());
    attribute = partOf<PlayerAttribute>(node());
    moves = partOf<PlayerMoves>(node());
    navi = partOf<PlayerNavi>(node());
    life = partOf<PlayerLife>(node());
    figure = partOf<PlayerModel>(node());
    view = partOf<PlayerView>(node());
    newRun = partOf<PlayerReset>(node());
    playerAccelerate = partOf<PlayerAccelerate>(node());
    guideSign = partOf<GuideSign>(node());
    obstructTutorial = partOf<ObstructTutorial>(node());
    skillManager = partOf<SkillManager>(node());
    wingControl = partOf<WingControl>(node());
    airCross = partOf<AirCross>(node());
    petFailed = partOf<PetFailed>(node());
    petCoinManager = partOf<PetCoinManager>(node());
    skillPetChange = partOf<SkillPetChange>(node());
    initLocation = reviveTrans = preLocation = node().worldPosition();
    initRotation = node().worldTurn();
    GameDataManager::dynamicData().RunTime = 0;
    if (backgroundSound)
        bgSoundVolume = backgroundSound->volume();
}

// --- What others ask ---

bool Player::CheckGameUIPause() const { return GameConfig::gameInterface->GetGamePauseState() && !isShowFail; }
bool Player::CheckRealDistance() const { return attribute->RealDistance >= attribute->MaxRealDistance; }
bool Player::CheckWaveDefendMove() const { return waveDefend && waveDefend->CheckPlayerMove(); }
bool Player::IsSpringBossTutorial() const { return boss && boss->CheckTutorialStart(); }
bool Player::isOnGround() const { return controller->grounded(); }
bool Player::CheckSkillStop() const { return autoNavigation ? naviJumpHeight == 0 : isOnGround(); }
bool Player::CheckComboAttack(float dt) { return (curComboTime += dt) <= COMBO_TIME; }
bool Player::isBusy() const { return doingJump || doingAttack || downLastTime > 0 || isFlyAir; }
float Player::GetStandEnemyActiveDis() const { return standEnemyActiveDis + (RunLevel::self->IsDefendLevelAll() ? DEFEND_ACTIVE_BONUS : 0); }
float Player::GetMoveSpeed() const {
    if (winCamera && winCamera->active())
        return m_winSpeed;
    return boss && boss->CheckSpeedSlowDown() ? m_moveSpeed * boss->GetCurSlowSpeed() : m_moveSpeed;
}
float Player::pace() const { return GetMoveSpeed() * playTime; }
PetControl* Player::shownPet() const { return petControl && petControl->node().shown() ? petControl.get() : nullptr; }

// --- Where he is ---

void Player::calcMotion() {
    if (m_playerState != PlayerState::normal)
        return;
    const Point place = node().worldPosition();
    const float progress = dot(node().ahead(), place - preLocation);
    preLocation = place;
    const bool meansToRun = curSpeed >= LEAST_PROGRESS;  // A hero who stands on purpose isn't stuck.
    if (canHit && meansToRun && progress < LEAST_PROGRESS) {
        if (++cantMoveCount < STUCK_STEPS)
            return;
        cantMoveCount = 0;
        return Dead(true);
    }
    cantMoveCount = 0;
    attribute->RealDistance += progress;
    attribute->MaxRealDistance = max(attribute->MaxRealDistance, attribute->RealDistance);
    attribute->AddDistance(Scale::DISTANCE_SHOWN * progress);
    flownPast = max(flownPast - max(progress, 0.0f), 0.0f);  // a revival may put him far back
    if (!wingControl->CheckWingType(WING_RUSH))
        return;
    flownPast = attackDistance + Scale::MISSED_BEHIND;
    wingControl->ReduceWingValue(progress);
    if (!wingControl->CheckWingType(WING_RUSH))
        modelControl->SetPlayerHurt();  // he blinks: the rush may end right before a bar
}

// A bend or a hill leads far away from the last checkpoint's line.
Point Player::roadAhead(float distance) const {
    const Point here = autoNavigation ? navi->middle() : Point{reviveTrans.x, reviveTrans.y, node().worldPosition().z};
    return distance == 0 ? here : here + RunRoad::self->alongRoad(here, distance);
}
float Player::besideRoad(Point place) const { return float(place.x - roadAhead(float(place.z - node().worldPosition().z)).x); }
void Player::AdjustPosition() {
    naviShift = std::abs(shiftDistance) * float(roadIndex - 1);
    const Vec3 side = node().right();
    node().moveToWorld(node().worldPosition() + side * (naviShift - dot(side, node().worldPosition() - roadAhead(0))));
}

// --- What others tell him ---

void Player::SetGestureId(Gesture gesture) {
    if (m_playerState != PlayerState::dead && m_playerState != PlayerState::pause)
        m_gestureId = gesture;
}
void Player::SetChooseRoad(ChooseRoad side) {
    if (m_playerState != PlayerState::dead && m_playerState != PlayerState::pause)
        m_chooseRoad = side;
}
void Player::SetPlayerPosition(bool isProtectedLevel) {
    node().setWorldPosition(Point{} + (isProtectedLevel ? initProtectedPosition : initPostion));
    initLocation = reviveTrans = preLocation = node().worldPosition();
    if (schoolBus)
        schoolBus->node().setWorldPosition(Point{} + initPostion);
}
void Player::InitPlayerLocation() {
    node().setWorldPosition(initLocation);
    node().setWorldTurn(initRotation);
    preLocation = initLocation;
}

void Player::CreateScollEffect(FingerTrail& trail) {
    if (scollEffect)
        return;
    scollEffect = &trail;
    trail.setActive(true);
}

// The trail fades and is kept, so that a stroke allocates nothing.
void Player::DestroyScollEffect() {
    if (scollEffect)
        scollEffect->setActive(false);
    scollEffect = nullptr;
}

void Player::SetHeadPosition(bool isTouchMode) {
    initHeadPos = isTouchMode ? enemyHeadPos : forestHeadPos;
    view->placeHead();
}

bool Player::CheckRoadLocked(int type) const { return moves->CheckRoadLocked(type); }
void Player::SetHandShift(int preRoadIndex, bool isLeft) { moves->SetHandShift(preRoadIndex, isLeft); }
void Player::SetReverseShift() { moves->SetReverseShift(); }
void Player::ResetHandShift() { moves->ResetHandShift(); }
void Player::goToMiddleLane() { moves->goToMiddleLane(); }
void Player::EnterNavi(bool autoNavi, Ref<SplinePath> spline, float maxShift) { navi->EnterNavi(autoNavi, spline, maxShift); }
void Player::EnterNaviFromAnotherNavi(Ref<SplinePath> spline) { navi->EnterNaviFromAnotherNavi(spline); }

void Player::NaviReset() { navi->NaviReset(); }
void Player::FallDead() { modelControl->FallSound(); }
bool Player::OnBusHurt(int lostBlood, bool isDead) { return life->OnBusHurt(lostBlood, isDead); }
void Player::Revive() { life->Revive(); }
void Player::SetGameSuccess() { life->SetGameSuccess(); }

void Player::SetModel(int index) { figure->SetModel(index); }
void Player::CreatePet(int petIndex, bool nextLevel) { figure->CreatePet(petIndex, nextLevel); }
void Player::ShapeChangedEnd() { figure->ShapeChangedEnd(); }
void Player::showHimself() { figure->showHimself(); }
void Player::OnEnterMech() { figure->OnEnterMech(); }
void Player::OnOutMech() { figure->OnOutMech(); }
void Player::StartStarEffect() { figure->StartStarEffect(); }
void Player::StartBigStarEffect() { figure->StartBigStarEffect(); }
void Player::StartForzenEffect() { figure->StartForzenEffect(); }

void Player::Init() { newRun->Init(); }
void Player::Restart() { newRun->Restart(); }

void Player::describe(Description<Player>& d) {
    FIELDS(d, crashForce, fightForce, m_playerContainer, m_mechContainer, petPoint, m_headTransform, bloodPoint, shadow, playerCollider, bossTarget,
           winCamera, startRoad, backgroundSound, bossSong, pickEffect, accelerateEffect, flyEffect, changeEffect, forzenEffect, bigStartEffect,
           supermanEffect, winEffect, chase, followMan, m_moveSpeed, m_winSpeed, jumpSpeed, jumpGravity, shiftDistance, totalShiftTime,
           openAutoAttack, openSensor, canRun, standEnemyActiveDis, initPostion, initProtectedPosition, forestHeadPos, enemyHeadPos, ShowFruit,
           fruitName, fruitRange, fruitCoinCount);
}
