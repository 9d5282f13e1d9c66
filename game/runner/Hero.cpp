#include "game/runner/Hero.h"
#include "engine/scene/Stage.h"
#include "game/runner/GameConfig.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerLife.h"
#include "game/runner/PlayerMoves.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include <utility>

Ref<Hero> Hero::self;

bool Hero::CheckGamePause() const {
    return m_playerState == PlayerState::pause || m_playerState == PlayerState::dead || GameConfig::gameInterface->GetGamePauseState()
           || Stage::current().timeScale == 0;
}
bool Hero::CheckGamePauseWithoutPlayerDead() const {
    return m_playerState == PlayerState::pause || isShowFail || GameConfig::gameInterface->GetGamePauseState() || Stage::current().timeScale == 0;
}

void Hero::attack() { moves->attack(); }
bool Hero::OnHurt(int lostBlood) { return life->OnHurt(lostBlood); }
void Hero::Dead(bool isHitWall) { life->Dead(isHitWall); }
bool Hero::wound(int lostBlood) {
    const bool hurt = attribute->CurHp() > 0 && OnHurt(lostBlood);
    if (attribute->CurHp() == 0)
        Dead(true);
    return hurt;
}

// --- Where he stands to fight ---

// Nothing that drives him on may carry him past the stop.
void Hero::stopToFight() {
    wingControl->EndRush();
    stopRunInBossLevel = isHeldByStop = true;
    initDefendPosition = node().worldPosition();
    if (smoothfollow::self)
        smoothfollow::self->pauses.hold(CameraPause::Stop);
}
void Hero::runOn() {
    stopRunInBossLevel = isHeldByStop = false;
    if (const Ref<smoothfollow> camera = smoothfollow::self) {
        camera->pauses.release(CameraPause::Stop);
        if (camera->isInPose())
            camera->glide->begin();
        camera->pauses.release(CameraPause::Pose);
    }
}
// The camera goes with him, or he would soon be too small to see. One in a pose stays there, and shows where he goes.
bool Hero::leavePost() {
    if (!std::exchange(stopRunInBossLevel, false))
        return false;
    if (smoothfollow::self)
        smoothfollow::self->pauses.release(CameraPause::Stop);
    return true;
}
void Hero::backToPost() {
    if (!isHeldByStop || std::exchange(stopRunInBossLevel, true))
        return;
    modelControl->StopPlay();
    if (const Ref<smoothfollow> camera = smoothfollow::self) {
        if (!camera->isPauseCamera())
            camera->moveBy(initDefendPosition - node().worldPosition());
        camera->pauses.hold(CameraPause::Stop);
    }
    node().setWorldPosition(initDefendPosition);
}
