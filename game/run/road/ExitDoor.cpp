#include "game/run/road/ExitDoor.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/world/CharacterController.h"
#include "game/core/GameEvents.h"
#include "game/run/LevelManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/CameraRound.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/track/pickups/Pickup.h"
#include <cmath>

static constexpr float CAMERA_AHEAD = 60;  // at the most, of the hero in the door

void ExitDoor::created() { GameEventDispatcher::addListener(this, &ExitDoor::OnWinEffect); }

void ExitDoor::enabled() {
    isCameraRound = false;
    distance = smoothfollow::self->winCamera->getDistance();
    if (const Ref<Node> effect = Player::self->winEffect)
        effect->setActive(false);
    endWord->setActive(!LevelManager::self->IsSpringBossLevel());
}

void ExitDoor::fixedStep(float) {
    Player& hero = *Player::self;
    if (hero.CheckGamePause() || LevelManager::self->IsSpringBossLevel())
        return;
    const float ahead = dot(hero.node().ahead(), node().worldPosition() - hero.node().worldPosition());
    if (!isCameraRound && ahead <= distance)
        welcome();
    if (ahead <= 0 && !hero.isLevelFinished) {
        hero.isLevelFinished = true;
        hero.node().moveToWorld(node().worldPosition());
        LevelManager::self->keepWin();  // again, with what he picked up on the last stretch
    }
}

void ExitDoor::welcome() {
    isCameraRound = true;
    door->restart("open");
    Player::self->isGameTouchClosed = true;
    clearWay();
    smoothfollow::self->ShowWinCamera();
    Player::self->goToMiddleLane();
    LevelManager::self->keepWin();
}

// The camera comes towards him there, and a find before it would fill the picture. He gets those on his way at once.
void ExitDoor::clearWay() const {
    const Player& hero = *Player::self;
    const Node& body = hero.node();
    Stage::current().root().eachBelow<Pickup>(
        [&](Pickup& pickup) {
            const Point place = pickup.node().worldPosition();
            const float ahead = dot(body.ahead(), place - body.worldPosition());
            if (ahead < 0 || ahead > distance + CAMERA_AHEAD)
                return;
            if (ahead <= distance && std::abs(hero.besideRoad(place)) < Scale::LANE / 2)
                pickup.volumeEntered(*hero.controller);
            else
                pickup.leave();
        },
        false);
}

void ExitDoor::OnWinEffect(WinEffectEvent&) {
    const Ref<Node> effect = Player::self ? Player::self->winEffect : Ref<Node>();
    if (!effect)
        return;
    effect->setActive(true);
    GameConfig::PlayParticle(effect);
}

void ExitDoor::describe(Description<ExitDoor>& d) { FIELDS(d, door, endWord); }
