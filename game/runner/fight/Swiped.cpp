#include "game/runner/fight/Swiped.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Stage.h"
#include "engine/world/Volume.h"
#include "game/runner/Hero.h"

Ref<Volume> Swiped::nearest(bool worthABlow) {
    const int layer = Layers::named("Jump");
    const Node& hero = Hero::self->node();
    float best = std::abs(Hero::self->attackDistance);  // negative where it counts back from the bus
    Ref<Volume> target;
    const auto consider = [&](Volume& volume) {
        if (volume.node().layer() != layer)
            return;
        const Ref<Swiped> owner = volume.node().componentAbove<Swiped>();
        const float ahead = dot(hero.ahead(), volume.node().worldPosition() - hero.worldPosition());
        if (owner && (!worthABlow || owner->isWorthABlow()) && ahead > 0 && ahead < best) {
            best = ahead;
            target = &volume;
        }
    };
    Stage::current().root().eachBelow<Volume>(consider, false);
    return target;
}

bool Swiped::strikeNearest() {
    const Ref<Volume> target = nearest();
    if (target)
        strike(*target);
    return bool(target);
}

void Swiped::strike(const Volume& target) {
    target.node().componentAbove<Swiped>()->OnSwipe(false, target.low() + (target.high() - target.low()) * 0.5f);
}

void Swiped::describe(Description<Swiped>& d) { d.plain(); }
