#include "game/runner/skills/SkillRecyle.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"

void SkillRecyle::PlayParticles() { GameConfig::PlayParticle(&node()); }

void SkillRecyle::enabled() {
    curTime = 0;
    skillCollider->setLocalPosition({});
    skillCollider->setActive(true);
    PlayParticles();
    if (Player::self)
        Player::self->view->lead(*this, settings.cameraOffset);
}
void SkillRecyle::disabled() {
    if (Player::self)
        Player::self->view->giveBack(*this);
}

void SkillRecyle::fixedStep(float dt) {
    if (paused())
        return;
    if (curTime >= settings.duration)
        return Recycle();
    skillCollider->setActive(curTime < settings.moveTime + settings.delay);
    curTime += dt;
    skillCollider->moveTo({0, 0, settings.distance * min(curTime / settings.moveTime, 1.0f)});
}

void SkillRecyle::describe(Description<SkillRecyle>& d) { d.plain(); }
