#include "engine/widgets/ScaleTween.h"
#include "engine/scene/Description.h"

ScaleTween& ScaleTween::begin(Node& node, Vec3 to, float seconds, Ease ease, float delay) {
    ScaleTween& tween = fresh<ScaleTween>(node, seconds, ease, delay);
    tween.from = node.localScale();
    tween.to = to;
    return tween;
}
static Vec3 allAxes(Vec3 scale) {
    if (scale.y == 0 && scale.z == 0)
        return {scale.x, scale.x, scale.x};
    return {scale.x, scale.y, scale.z == 0 ? 1 : scale.z};
}
void ScaleTween::apply(float t) { node().setLocalScale(between(allAxes(from), allAxes(to), t)); }
void ScaleTween::describe(Description<ScaleTween>& d) { FIELDS(d, from, to); }
