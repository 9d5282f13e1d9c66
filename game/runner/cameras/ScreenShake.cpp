#include "game/runner/cameras/ScreenShake.h"
#include "engine/base/Random.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"

static constexpr float FIRST_WAIT = 0.03f;  // already passed when it begins to tremble

Ref<ScreenShake> ScreenShake::self;

void ScreenShake::created() {
    self = this;
    cam = node().component<Camera>();
    atRest = cam->corner;
}
void ScreenShake::StartEffect() {
    isShakeCamera = true;
    frameTime = FIRST_WAIT;
}
void ScreenShake::StartUpDownEffect() {
    isShakeCameraUpDown = true;
    stepTime = 0;
}
void ScreenShake::Reset() {
    isShakeCamera = isShakeCameraUpDown = false;
    cam->corner = atRest;
}

void ScreenShake::frameStep(float dt) {
    if ((!isShakeCamera && !isShakeCameraUpDown) || GameConfig::IsGamePause())
        return;
    if (isShakeCamera)
        tremble(dt);
    else
        cam->corner = {0, step(dt) * offset * shakeDelta};
}

void ScreenShake::tremble(float dt) {
    frameTime += dt;
    if (frameTime <= 1 / fps)
        return;
    frameTime = 0;
    Random& random = Random::current();
    cam->corner = {random.range(-shakeDelta, shakeDelta), random.range(-shakeDelta, shakeDelta)};
}
// Up for `downTime`, back, and a rest.
float ScreenShake::step(float dt) {
    stepTime += dt;
    if (stepTime >= downTime + upTime + interval)
        stepTime = 0;
    return stepTime < downTime ? stepTime : max(2 * downTime - stepTime, 0.0f);
}

void ScreenShake::describe(Description<ScreenShake>& d) { FIELDS(d, fps, shakeDelta, downTime, upTime, interval, offset); }
