#include "game/track/Trap08Movement.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include <cmath>

void Trap08Movement::fixedStep(float) {
    const float beat = float(std::fmod(Stage::current().gameTime, 1.0));
    const float way = 1 - std::abs(1 - 2 * beat);
    lStone->moveTo(mix(lStart->localPosition(), lEnd->localPosition(), way));
    rStone->moveTo(mix(rStart->localPosition(), rEnd->localPosition(), way));
}
void Trap08Movement::describe(Description<Trap08Movement>& d) {
    using T = Trap08Movement;
    d.field("lStone", &T::lStone).field("rStone", &T::rStone).field("lStart", &T::lStart).field("lEnd", &T::lEnd)
        .field("rStart", &T::rStart).field("rEnd", &T::rEnd);
}
