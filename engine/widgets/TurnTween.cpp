/*
 * Turns a node over time, from its local angles at the call of begin() to the given ones.
 */
#include "engine/widgets/TurnTween.h"
#include "engine/scene/Description.h"

TurnTween& TurnTween::begin(Node& node, Vec3 to, float seconds, Ease ease, float delay) {
    TurnTween& tween = fresh<TurnTween>(node, seconds, ease, delay);
    // Read before the delay, so a turn made meanwhile is overwritten by the first apply().
    tween.from = node.localDegrees();
    tween.to = to;
    return tween;
}
void TurnTween::apply(float t) { node().setLocalDegrees(between(from, to, t)); }
void TurnTween::describe(Description<TurnTween>& d) { FIELDS(d, from, to); }
