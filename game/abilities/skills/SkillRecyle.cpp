#include "game/abilities/skills/SkillRecyle.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/run/cameras/smoothfollow.h"

void SkillRecyle::PlayParticles() { GameConfig::PlayParticle(&node()); }

void SkillRecyle::enabled() {
    curTime = 0;
    skillCollider->setLocalPosition({});
    skillCollider->setActive(true);
    PlayParticles();
    if (smoothfollow::self)
        smoothfollow::self->SetTarget(settings.cameraOffset);
}

void SkillRecyle::fixedStep(float dt) {
    if (paused())
        return;
    if (curTime >= settings.duration) {
        if (smoothfollow::self)
            smoothfollow::self->ClearTarget();
        return Recycle();
    }
    skillCollider->setActive(curTime < settings.moveTime + settings.delay);
    curTime += dt;
    skillCollider->moveTo({0, 0, settings.distance * min(curTime / settings.moveTime, 1.0f)});
}

void SkillRecyle::describe(Description<SkillRecyle>& d) { d.plain(); }
