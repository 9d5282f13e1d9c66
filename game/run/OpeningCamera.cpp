#include "game/run/OpeningCamera.h"
#include "game/run/smoothfollow.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"

float OpeningCamera::share() const {
    const float t = clamp((time - leaves) / (arrives - leaves), 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

void OpeningCamera::begin() {
    if (!started) {
        home = node().localPosition();
        homeTurn = node().localTurn();
        started = true;
    }
    time = 0;
    node().setLocalPosition(home);
    node().setLocalTurn(homeTurn);
}

void OpeningCamera::fixedStep(float dt) {
    time += dt;
    if (!smoothfollow::self || share() == 0)
        return;
    const Node& follow = smoothfollow::self->node();
    const Point start = node().parent()->placement().point(home);
    node().moveToWorld(start + (follow.worldPosition() - start) * share());
    node().turnTo(mix(homeTurn, follow.worldTurn(), share()));
}
// The hero's sprint widens its view meanwhile.
void OpeningCamera::frameStep(float) {
    if (smoothfollow::self && smoothfollow::self->startCamera)
        camera->fieldOfView = mix(camera->fieldOfView, smoothfollow::self->startCamera->fieldOfView, share());
}

void OpeningCamera::describe(Description<OpeningCamera>& d) {
    using T = OpeningCamera;
    d.field("camera", &T::camera).field("leaves", &T::leaves).field("arrives", &T::arrives);
}
