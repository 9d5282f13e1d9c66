/*
 * Derives a widget's bounds from its pivot, and its opacity from the widgets above it.
 */
#include "engine/widgets/Widget.h"
#include "engine/scene/Description.h"

Area Widget::area() const {
    const Vec2 room = this->room(), place = placeOf(pivot), low{-room.x * place.x, -room.y * place.y};
    return {low, low + room};
}
float Widget::worldAlpha() const {
    float product = 1;
    Ref<Widget> first = node().component<Widget>();
    // The loop below takes only the first widget of each node, so any other must bring in its own
    // alpha here.
    if (first.get() != this)
        product = alpha;
    for (Ref<Node> at = &node(); at; at = at->parent())
        if ((first = at->component<Widget>()))
            product *= first->alpha;
    return product;
}
void Widget::describe(Description<Widget>& d) { FIELDS(d, size, pivot, depth, colour, alpha); }
