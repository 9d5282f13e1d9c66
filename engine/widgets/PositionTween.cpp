#include "engine/widgets/PositionTween.h"
#include "engine/scene/Description.h"

PositionTween& PositionTween::begin(Node& node, Vec3 to, float seconds, Ease ease, float delay) {
    PositionTween& tween = fresh<PositionTween>(node, seconds, ease, delay);
    tween.inWorld = false;
    tween.from = node.localPosition();
    tween.to = to;
    return tween;
}
PositionTween& PositionTween::beginInWorld(Node& node, Point to, float seconds, Ease ease, float delay) {
    PositionTween& tween = fresh<PositionTween>(node, seconds, ease, delay);
    tween.inWorld = true;
    tween.from = node.worldPosition() - Point{};
    tween.to = to - Point{};
    return tween;
}
void PositionTween::apply(float t) {
    const Vec3 place = between(from, to, t);
    inWorld ? node().setWorldPosition(Point{} + place) : node().setLocalPosition(place);
}
void PositionTween::describe(Description<PositionTween>& d) { FIELDS(d, from, to, inWorld); }
