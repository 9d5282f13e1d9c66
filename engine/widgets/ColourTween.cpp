#include "engine/widgets/ColourTween.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"

ColourTween& ColourTween::begin(Node& node, Colour to, float seconds, Ease ease, float delay) {
    ColourTween& tween = fresh<ColourTween>(node, seconds, ease, delay);
    tween.from = node.component<Widget>()->colour;
    tween.to = to;
    return tween;
}
void ColourTween::apply(float t) { node().component<Widget>()->colour = between(from, to, t); }
void ColourTween::describe(Description<ColourTween>& d) { FIELDS(d, from, to); }
