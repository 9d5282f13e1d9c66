#include "game/runner/cameras/CameraRound.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/SplinePath.h"
#include "game/basics/RunLevel.h"
#include "game/core/GameEvents.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/PetControl.h"

static constexpr float PET_WAY = 0.5f, PET_BOW = 40;  // The pet goes to its pose in so many seconds, and in a bow before him, not through him.

// The share of a way that is behind it, slow at both ends.
static float share(float passed, float seconds) {
    const float t = min(passed / seconds, 1.0f);
    return t * t * (3 - 2 * t);
}

float CameraRound::getDistance() const { return Player::self->m_winSpeed * Player::self->playTime * controller->duration; }

void CameraRound::PlayCameraAni() {
    if (const Ref<ClipState> clip = cameraAni ? cameraAni->defaultState() : Ref<ClipState>())
        cameraAni->restart(clip->name);
    node().parent()->setWorldPosition(Player::self->node().worldPosition());
}

void CameraRound::created() {
    camera = node().componentBelow<Camera>();
    view = camera->fieldOfView;
}

void CameraRound::enabled() {
    curTime = 0;
    isPause = false;
    controller->Setup(false);
    if (RunLevel::self->IsSpringBossLevel())
        return;
    const smoothfollow& follow = *smoothfollow::self;
    const Node& seen = follow.startCamera->node();
    fromAway = seen.worldPosition() - Player::self->node().worldPosition();
    fromTurn = seen.worldTurn();
    camera->fieldOfView = fromView = follow.startCamera->fieldOfView;
    // On the way from its old place it would show an empty land. It takes over beside the running hero, who is drawn between two steps.
    const Player& hero = *Player::self;
    node().setWorldPosition(seen.worldPosition() + hero.node().ahead() * -hero.curSpeed);
    node().moveToWorld(seen.worldPosition());
    node().setWorldTurn(fromTurn);
}

// Beside the hero, level with the ground: he and what lies behind him fill the picture.
void CameraRound::stand() {
    const Vec3 away = controller->pointAt(curTime / controller->duration) - Point{};
    const float joined = share(curTime, joins);
    node().moveToWorld(Player::self->node().worldPosition() + mix(fromAway, away, joined));
    node().turnTo(mix(fromTurn, Turn::towards({-away.x, 0, -away.z}), joined));
    camera->widenTo(mix(fromView, view, joined));
}

void CameraRound::fixedStep(float dt) {
    const bool paused = GameConfig::IsGamePause();
    if (paused != isPause && cameraAni)
        cameraAni->setSpeed(paused ? 0 : 1);
    isPause = paused;
    if (paused || RunLevel::self->IsSpringBossLevel())
        return;
    PetControl* pet = Player::self->shownPet();
    if (pet && curTime >= petTime) {
        const float there = share(curTime - petTime, PET_WAY);
        pet->node().moveTo(petPosition * there + Vec3{0, 0, PET_BOW * there * (1 - there)});
        pet->node().turnTo(mix(Turn(), Turn::degrees(petRotation), there));
    }
    if (curTime >= controller->duration)
        return;
    curTime = min(curTime + dt, controller->duration);
    stand();
    if (curTime >= controller->duration)
        OnPlayWin();
}

void CameraRound::OnPlayWin() {
    Player& hero = *Player::self;
    hero.isShowWinCamera = true;
    hero.modelControl->PlayWin();
    if (PetControl* pet = hero.shownPet()) {
        pet->ani->play(pet->selectedName);
        pet->ani->queue(pet->standName);
    }
    hero.modelControl->WinSound();
    if (hero.backgroundSound)
        hero.backgroundSound->setVolume(bgSoundVolume);
    GameEventDispatcher::dispatcherEvent(WinEffectEvent());
}

void CameraRound::describe(Description<CameraRound>& d) {
    MESSAGES(d, OnPlayWin);
    FIELDS(d, controller, cameraAni, joins, petTime, petPosition, petRotation, bgSoundVolume);
}
