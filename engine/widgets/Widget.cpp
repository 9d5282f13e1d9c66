#include "engine/widgets/Widget.h"
#include "engine/scene/Description.h"

// Where the pivot lies in the room: 0 its left or lower end, 1 the other
static Vec2 pivotOf(Pivot pivot) {
    static constexpr Vec2 PLACES[] = {{0.5f, 0.5f}, {0, 0.5f}, {1, 0.5f}, {0.5f, 1}, {0.5f, 0}, {0, 1}, {1, 1}, {0, 0}, {1, 0}};
    return PLACES[int(pivot)];
}
Area Widget::area() const {
    const Vec2 room = this->room(), place = pivotOf(pivot), low{-room.x * place.x, -room.y * place.y};
    return {low, low + room};
}
float Widget::worldAlpha() const {
    float product = 1;
    Ref<Widget> first = node().component<Widget>();
    if (first.get() != this)
        product = alpha;
    for (Ref<Node> at = &node(); at; at = at->parent())
        if ((first = at->component<Widget>()))
            product *= first->alpha;
    return product;
}
void Widget::describe(Description<Widget>& d) {
    d.field("size", &Widget::size).field("pivot", &Widget::pivot).field("depth", &Widget::depth)
        .field("colour", &Widget::colour).field("alpha", &Widget::alpha);
}
