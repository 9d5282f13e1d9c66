#include "game/track/moving/WoodPail.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/basics/AudioManager.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"

void WoodPail::PlayParticle(Node& effect) {
    effect.setActive(true);
    GameConfig::PlayParticle(&effect);
}

void WoodPail::enabled() {
    for (const Ref<Node>& part : {model, groundParticle, electricityParticle})
        part->setActive(false);
    model->setLocalPosition({0, fallHeight, 0});
    ani->restart(fallName, 0);
    curTime = totalTime;
    isOver = false;
}

void WoodPail::fixedStep(float dt) {
    if (isOver || !Hero::self || Hero::self->CheckGamePause())
        return;
    if (!model->active())
        model->setActive(length(node().worldPosition() - Hero::self->node().worldPosition()) <= activeDistance);
    else if (curTime > 0)
        fall(dt);
    else if (!ani->isPlaying()) {
        isOver = true;
        PlayParticle(*electricityParticle);
    }
}

void WoodPail::fall(float dt) {
    curTime = max(curTime - dt, 0.0f);
    const float share = 1 - curTime / totalTime;
    model->moveTo({0, fallHeight * (1 - share * share), 0});
    if (curTime > 0)
        return;
    ani->restart(fallName);
    ani->queue(openName);
    PlayParticle(*groundParticle);
    AudioManager::PlayOnce(clip);
}

void WoodPail::describe(Description<WoodPail>& d) {
    using T = WoodPail;
    FIELDS(d, activeDistance, fallHeight, totalTime, fallName, openName);
    d.field("figure", &T::model);
    FIELDS(d, ani, groundParticle, electricityParticle, clip);
}
