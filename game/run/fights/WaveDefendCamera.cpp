#include "game/run/fights/WaveDefendCamera.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/cameras/smoothfollow.h"

void WaveDefendCamera::OnStart(CallBack_Void, CallBack_Void create, CallBack_Void stones) {
    isCameraMove = true;
    cameraTrans = &smoothfollow::self->startCamera->node();
    initPosition = cameraTrans->worldPosition();
    initRotation = cameraTrans->worldTurn();
    curTime = 0;
    createEnemy = std::move(create);
    stoneTutorial = std::move(stones);
    Hero::self->isWaveCameraMove = true;
    curDelay = skillDelay;
}

void WaveDefendCamera::moveCamera(float dt) {
    const Point from = cameraTrans->worldPosition();
    cameraTrans->setWorldPosition(from + (target->worldPosition() - from) * min(moveSpeed * dt, 1.0f));
    cameraTrans->setWorldTurn(mix(cameraTrans->worldTurn(), Turn::degrees(rotation), min(rotateSpeed * dt, 1.0f)));
    curTime += dt;
    if (curTime >= stoneTime) {
        const CallBack_Void show = std::exchange(stoneTutorial, nullptr);
        show();
    }
    if (curTime < totalTime)
        return;
    cameraTrans->setWorldPosition(initPosition);
    cameraTrans->setWorldTurn(initRotation);
}

void WaveDefendCamera::lateStep(float dt) {
    if (!isCameraMove || GameConfig::IsGamePause())
        return;
    if (curTime < totalTime)
        return moveCamera(dt);
    if (curDelay > 0) {
        curDelay -= dt;
        if (curDelay > 0)
            return;
        Hero::self->isWaveCameraMove = false;
        GameEventDispatcher::dispatcherEvent(PickUpEvent(PickUpEvent::TYPE_KILL, 0));
        return;
    }
    if (Hero::self->superSkillStatus != 0)
        return;
    isCameraMove = false;
    const CallBack_Void create = std::exchange(createEnemy, nullptr);
    create();
}

void WaveDefendCamera::describe(Description<WaveDefendCamera>& d) {
    FIELDS(d, target, rotation, moveSpeed, rotateSpeed, totalTime, stoneTime, skillDelay);
}
