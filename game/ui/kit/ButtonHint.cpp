#include "game/ui/kit/ButtonHint.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"

void ButtonHint::playAll(const Node& screen) {
    screen.eachBelow<ButtonHint>([](ButtonHint& hint) {
        if (hint.played || !hint.node().parent()->shown())
            return;
        hint.played = true;
        hint.node().setActive(true);
        Skeleton2D& animation = *hint.node().component<Skeleton2D>();
        animation.reset();
        animation.step();
    });
}

void ButtonHint::clearAll(const Node& screen) {
    screen.eachBelow<ButtonHint>([](ButtonHint& hint) {
        hint.played = false;
        hint.node().setActive(false);
    });
}

void ButtonHint::describe(Description<ButtonHint>& d) { d.plain(); }
