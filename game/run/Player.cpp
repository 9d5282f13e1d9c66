#include "game/run/Player.h"
#include "game/abilities/FarAttack.h"
#include "game/abilities/HitPointEffect.h"
#include "game/abilities/ModelControl.h"
#include "game/abilities/PetCoinManager.h"
#include "game/abilities/PetControl.h"
#include "game/abilities/PetFailed.h"
#include "game/abilities/SkillManager.h"
#include "game/abilities/SkillPetChange.h"
#include "game/abilities/WingControl.h"
#include "game/enemies/SpringBoss.h"
#include "game/enemies/SpringBossMovie.h"
#include "game/enemies/WaveDefend.h"
#include "game/run/FollowMan.h"
#include "game/run/GameConfig.h"
#include "game/run/GuideSign.h"
#include "game/run/LevelManager.h"
#include "game/run/ObstructTutorial.h"
#include "game/run/PlayerAccelerate.h"
#include "game/run/PlayerAttribute.h"
#include "game/run/PlayerLife.h"
#include "game/run/PlayerModel.h"
#include "game/run/PlayerMoves.h"
#include "game/run/TutorialManager.h"
#include "game/track/AirCross.h"
#include "game/track/Chase.h"
#include "game/track/SchoolBus.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/CharacterController.h"
#include "engine/world/SplinePath.h"

Ref<Player> Player::self;

template <class T> static void ensure(Node& node, Ref<T>& part) {
    part = node.component<T>();
    if (!part)
        part = node.add<T>();
}

void Player::created() {
    self = this;
    ensure(node(), controller);
    ensure(node(), attribute);
    ensure(node(), moves);
    ensure(node(), life);
    ensure(node(), figure);
    ensure(node(), playerAccelerate);
    ensure(node(), guideSign);
    ensure(node(), obstructTutorial);
    ensure(node(), tutorialManager);
    ensure(node(), skillManager);
    ensure(node(), wingControl);
    ensure(node(), airCross);
    ensure(node(), petFailed);
    ensure(node(), petCoinManager);
    ensure(node(), skillPetChange);
}

bool Player::CheckGamePause() const {
    return m_playerState == PlayerState::pause || GameConfig::gameInterface->GetGamePauseState() || m_playerState == PlayerState::dead
        || Stage::current().timeScale == 0;
}
bool Player::CheckGamePauseWithoutPlayerDead() const {
    return m_playerState == PlayerState::pause || GameConfig::gameInterface->GetGamePauseState() || isShowFail || Stage::current().timeScale == 0;
}
bool Player::CheckGameUIPause() const { return GameConfig::gameInterface->GetGamePauseState() && !isShowFail; }
bool Player::CheckRealDistance() const { return attribute->RealDistance >= attribute->MaxRealDistance; }
bool Player::CheckWaveDefendMove() const { return waveDefend && waveDefend->CheckPlayerMove(); }
bool Player::IsSpringBossTutorial() const { return springBoss && springBoss->CheckTutorialStart(); }
bool Player::isOnGround() const { return controller->grounded(); }
float Player::GetStandEnemyActiveDis() const {
    return standEnemyActiveDis + (LevelManager::self && LevelManager::self->IsDefendLevelAll() ? 500.0f : 0.0f);
}

void Player::SetGestureId(Gesture gesture) { m_gestureId = gesture; }
void Player::SetChooseRoad(ChooseRoad side) { m_chooseRoad = side; }
void Player::attack() {}
float Player::GetMoveSpeed() const { return m_moveSpeed; }
void Player::SetHandShift(int, bool) {}
void Player::SetReverseShift() {}
void Player::ResetHandShift() {}
void Player::SetPlayerShiftListener(IPlayerShiftListener*) {}
void Player::shiftAfterwards(bool) {}
bool Player::CheckShiftFinished() const { return doingJump || doingAttack || downLastTime > 0 || isFlyAir; }
void Player::AdjustPosition() {}
void Player::EnterNavi(bool, Ref<SplinePath>, float) {}
void Player::EnterNaviFromAnotherNavi(Ref<SplinePath>) {}

bool Player::OnHurt(int) { return false; }
bool Player::OnBusHurt(int, bool) { return false; }
void Player::Dead(bool) {}
void Player::Revive() {}
void Player::SetGameSuccess() {}

void Player::SetModel(int index) { figure->SetModel(index); }
void Player::CreatePet(int petIndex, bool nextLevel) { figure->CreatePet(petIndex, nextLevel); }
void Player::ShapeChangedEnd() { figure->ShapeChangedEnd(); }
void Player::OnEnterMech() { figure->OnEnterMech(); }
void Player::OnOutMech() { figure->OnOutMech(); }
void Player::StartStarEffect() { figure->StartStarEffect(); }
void Player::StartBigStarEffect() { figure->StartBigStarEffect(); }
void Player::SetPlayerPosition(bool) {}
void Player::SetHeadPosition(bool) {}
void Player::Init() {}
void Player::Restart() {}
void Player::fixedStep(float) {}
void Player::volumeEntered(Volume&) {}

void Player::describe(Description<Player>& d) { d.plain(); }
