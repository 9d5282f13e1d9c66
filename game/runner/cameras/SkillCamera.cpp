#include "game/runner/cameras/SkillCamera.h"
#include "engine/base/Text.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"

void SkillCamera::SetSkillEvent(int animationId, CallBack_Void callback, bool forWeapon, int skill) {
    id = animationId;
    skillEvent = callback;
    isWeapon = forWeapon;
    skillId = skill;
}
void SkillCamera::SetGamePause(bool pause) { isPause = pause; }
void SkillCamera::Init() { posesAtEnd = false; }

void SkillCamera::enabled() {
    Init();
    startEnemy = isPause = false;
    ani->restart(textOf("{}{}", animationName, id));
    smoothfollow::self->pauses.hold(CameraPause::CloseUp);
    smoothfollow::self->startCamera->node().setActive(false);
    Hero::self->isShowSkillCamera = true;
    Hero::self->modelControl->playRun();
}
void SkillCamera::disabled() {
    if (smoothfollow::self)
        smoothfollow::self->pauses.release(CameraPause::CloseUp);
    if (Hero::self)
        Hero::self->isShowSkillCamera = false;
}

void SkillCamera::frameStep(float dt) {
    if (const ClipState& clip = *ani->current(); posesAtEnd && clip.length() - clip.time() <= Hero::self->modelControl->GetSkillCameraSelectedTime())
        StartPlaySelected();
    if (startEnemy && !isPause && enemySquare)
        enemySquare->Logic(dt);
}

void SkillCamera::ShowEnemey() { startEnemy = true; }
void SkillCamera::CallUIEvent() {
    GameEventDispatcher::dispatcherEvent(PickUpEvent(isWeapon ? PickUpEvent::TYPE_WEAPON : PickUpEvent::TYPE_SKILL, skillId));
}
void SkillCamera::StartPlaySelected() {
    posesAtEnd = false;
    Hero::self->modelControl->PlaySkillCameraSelected();
}

void SkillCamera::ReleaseSkill() {
    const CallBack_Void callback = std::exchange(skillEvent, nullptr);
    callback();
    smoothfollow::self->startCamera->node().setActive(true);
    ObjectPool::self->addObject(node());
}

void SkillCamera::describe(Description<SkillCamera>& d) {
    FIELDS(d, animationName, ani);
    MESSAGES(d, ShowEnemey, CallUIEvent, PlaySelected, ReleaseSkill);
}
