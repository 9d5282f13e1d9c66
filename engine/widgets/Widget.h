#pragma once
#include "engine/base/Area.h"
#include "engine/scene/Component.h"

class Pen;

// The point of a widget that is placed at its node. It also sets the alignment of a text.
enum class Pivot { Centre, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight };
constexpr const char* namesOf(Pivot) { return "centre left right top bottom topLeft topRight bottomLeft bottomRight"; }
constexpr Vec2 placeOf(Pivot pivot) {  // 0 is the left or lower edge, 1 the opposite one
    constexpr Vec2 PLACES[] = {{0.5f, 0.5f}, {0, 0.5f}, {1, 0.5f}, {0.5f, 1}, {0.5f, 0}, {0, 1}, {1, 1}, {0, 0}, {1, 0}};
    return PLACES[int(pivot)];
}

// The base of everything visible on a screen. By itself it is an invisible box that fades and orders what is below it.
//
// Drawing order: screens are sorted by the z of their panel, and a smaller z is nearer. Within a screen a greater `depth`
// is nearer. At equal depth the tree's order counts, with children in front of their parents.
// Fading: alpha and shade of a node's first widget also apply to its other widgets and to all nodes below.
class Widget : public Component {
public:
    Vec2 size;  // in canvas units; 0 0: the size of its content
    Pivot pivot = Pivot::Centre;
    int depth = 0;
    Colour colour;  // multiplies what this widget itself draws
    float alpha = 1;
    Colour shade;  // a temporary tint, for pressed and disabled controls

    // Its bounds, in the units of its node. A touch inside them is for this widget.
    Area area() const;
    virtual Vec2 room() const { return size; }  // its size as drawn
    float worldAlpha() const;                   // including that of its ancestors
    virtual void draw(Pen&) {}

    static void describe(Description<Widget>& d);
};

// Completes a size of which one or both sides are 0. A missing side follows the picture's proportions, or has its
// original length if the picture may be stretched.
constexpr Vec2 shapedSize(Vec2 given, Vec2 own, bool stretches = false) {
    if (given.x > 0 && given.y > 0)
        return given;
    if (given.x > 0)
        return {given.x, stretches || own.x <= 0 ? own.y : given.x * own.y / own.x};
    if (given.y > 0)
        return {stretches || own.y <= 0 ? own.x : given.y * own.x / own.y, given.y};
    return own;
}
