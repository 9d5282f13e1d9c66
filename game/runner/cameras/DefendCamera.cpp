#include "game/runner/cameras/DefendCamera.h"
#include "engine/scene/Description.h"
#include "game/basics/RunLevel.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/CameraGlide.h"
#include "game/runner/cameras/smoothfollow.h"

void DefendCamera::fixedStep(float dt) {
    if (GameConfig::IsGamePause())
        return;
    const bool defends = hero().stopRunInBossLevel && level().IsDefendLevelAll();
    if (!defends && near == 0)
        return;
    near = clamp(near + (defends ? dt / comes : -dt / returns), 0.0f, 1.0f);
    smoothfollow::self->glide->narrower = narrower * near;
    near > 0 ? hero().view->leadBelow(*this, offsets * near) : hero().view->giveBack(*this);
}

void DefendCamera::describe(Description<DefendCamera>& d) { FIELDS(d, offsets, narrower, comes, returns); }
