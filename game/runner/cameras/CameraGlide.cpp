#include "game/runner/cameras/CameraGlide.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include <utility>

void CameraGlide::created() {
    camera = node().componentBelow<Camera>();
    passed = duration;
}

void CameraGlide::begin() {
    from = seen;
    from.place.x = Hero::self->node().placement().toLocal(node().worldPosition()).x;  // a giant leaps to the middle of the road
    passed = 0;
}

void CameraGlide::end() {
    if (std::exchange(passed, duration) == duration)
        return;
    node().setLocalPosition({});
    node().setLocalTurn({});
}

CameraGlide::Picture CameraGlide::ofRig() const {
    const Node &rig = *node().parent(), &hero = Hero::self->node();
    return {hero.placement().toLocal(rig.worldPosition()), hero.worldTurn().back() * rig.worldTurn(), view};
}

void CameraGlide::show(const Picture& picture) {
    const Node &rig = *node().parent(), &hero = Hero::self->node();
    node().moveTo(rig.placement().toLocal(hero.placement().point(picture.place)));
    node().turnTo(rig.worldTurn().back() * hero.worldTurn() * picture.turn);
}

void CameraGlide::follow(float dt) {
    seen = ofRig();
    if (passed + dt < duration) {
        passed += dt;
        const float t = passed / duration, share = t * t * (3 - 2 * t);
        seen = {mix(from.place, seen.place, share), mix(from.turn, seen.turn, share), mix(from.view, view, share)};
        show(seen);
    } else
        end();
    camera->widenTo(seen.view);
}

void CameraGlide::describe(Description<CameraGlide>& d) { FIELDS(d, duration); }
