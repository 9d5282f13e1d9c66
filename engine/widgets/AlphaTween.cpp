#include "engine/widgets/AlphaTween.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Widget.h"

static Widget& faded(Node& node) {
    Ref<Widget> widget = node.component<Widget>();
    return widget ? *widget : *node.add<Widget>();
}
AlphaTween& AlphaTween::begin(Node& node, float to, float seconds, Ease ease, float delay) {
    AlphaTween& tween = fresh<AlphaTween>(node, seconds, ease, delay);
    tween.from = faded(node).alpha;
    tween.to = to;
    return tween;
}
void AlphaTween::apply(float t) { faded(node()).alpha = between(from, to, t); }
void AlphaTween::describe(Description<AlphaTween>& d) { FIELDS(d, from, to); }
