#include "game/runner/cameras/OpeningCamera.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/cameras/smoothfollow.h"

float OpeningCamera::share() const {
    const float t = clamp((time - leaves) / (arrives - leaves), 0.0f, 1.0f);
    return t * t * (3 - 2 * t);
}

void OpeningCamera::begin() {
    time = 0;
    besideHero = Hero::self->node().worldPosition();
    node().setWorldPosition(besideHero);
    node().setWorldTurn({});
}

void OpeningCamera::fixedStep(float dt) {
    time += dt;
    besideHero = besideHero + (Hero::self->node().worldPosition() - besideHero) * min(closeness * dt, 1.0f);
    const Node& follow = smoothfollow::self->node();
    node().moveToWorld(besideHero + (follow.worldPosition() - besideHero) * share());
    node().turnTo(mix(Turn(), follow.worldTurn(), share()));
    camera->widenTo(mix(camera->fieldOfView, smoothfollow::self->startCamera->fieldOfView, share()));  // the hero's sprint widens it, too
}

void OpeningCamera::describe(Description<OpeningCamera>& d) { FIELDS(d, camera, leaves, arrives, closeness); }
