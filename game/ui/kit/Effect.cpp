#include "game/ui/kit/Effect.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"

void Effect::play() {
    left = duration;
    node().setActive(true);
    node().eachBelow<Particles>([](Particles& particles) { particles.restart(); });
    Tween::restartBelow(node());
}

void Effect::animationStep(float dt) {
    if ((left -= dt) <= 0)
        stop();
}

void Effect::describe(Description<Effect>& d) { FIELDS(d, duration); }
