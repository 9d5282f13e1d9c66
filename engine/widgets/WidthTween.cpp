/*
 * Animates a widget's width from the one drawn at present; begin() and apply() both need a widget
 * on the node.
 */
#include "engine/widgets/WidthTween.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"

WidthTween& WidthTween::begin(Node& node, float to, float seconds, Ease ease, float delay) {
    WidthTween& tween = fresh<WidthTween>(node, seconds, ease, delay);
    // size.x may be 0 where the content sets the width, so room() is asked.
    tween.from = node.component<Widget>()->room().x;
    tween.to = to;
    return tween;
}
void WidthTween::apply(float t) { node().component<Widget>()->size.x = between(from, to, t); }
void WidthTween::describe(Description<WidthTween>& d) { FIELDS(d, from, to); }
