/*
 * Moves two stones between their marks with one shared factor, so they can't drift apart.
 */
#include "game/track/traps/Trap08Movement.h"
#include "engine/scene/Description.h"
#include "game/basics/PingPong.h"
#include "game/runner/GameControl.h"

void Trap08Movement::work(float) {
    // Half a second each way: at 0.25 s `way` is 0.5, at 0.5 s it is 1, at 0.75 s 0.5 again.
    const float way = pingPong(2 * GameControl::self->time, 1);
    lStone->moveTo(mix(lStart->localPosition(), lEnd->localPosition(), way));
    rStone->moveTo(mix(rStart->localPosition(), rEnd->localPosition(), way));
}
void Trap08Movement::describe(Description<Trap08Movement>& d) { FIELDS(d, lStone, rStone, lStart, lEnd, rStart, rEnd); }
