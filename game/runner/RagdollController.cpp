#include "game/runner/RagdollController.h"
#include "engine/scene/Description.h"
#include "engine/world/PushedBody.h"
#include "game/runner/Hero.h"

static constexpr float PUSH_TIME = 0.3f;

void RagdollController::enabled() { forceTime = PUSH_TIME; }

void RagdollController::fixedStep(float dt) {
    if (forceTime < 0 || !Hero::self)
        return;
    forceTime -= dt;
    rig->push(Hero::self->deathForce);
}

void RagdollController::describe(Description<RagdollController>& d) { FIELDS(d, rig); }
