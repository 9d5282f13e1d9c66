#pragma once
#include "engine/base/Area.h"
#include "engine/scene/Component.h"

class Pen;

// The point of a widget that lies on its node's place. A text is aligned to that side, too.
enum class Pivot { Centre, Left, Right, Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight };
constexpr const char* namesOf(Pivot) { return "centre left right top bottom topLeft topRight bottomLeft bottomRight"; }
constexpr Vec2 placeOf(Pivot pivot) {  // 0 the left or lower end, 1 the other
    constexpr Vec2 PLACES[] = {{0.5f, 0.5f}, {0, 0.5f}, {1, 0.5f}, {0.5f, 1}, {0.5f, 0}, {0, 1}, {1, 1}, {0, 0}, {1, 0}};
    return PLACES[int(pivot)];
}

// The base of everything visible on a screen, and by itself an invisible box that fades and orders what lies below it.
//
// Order: screens by the z of their panel, the smaller the nearer; inside by depth, the greater the
// nearer; equal ones as they stand in the tree, children over their parents.
// Fading: alpha and shade of the first widget of a node reach all widgets of that node and below.
class Widget : public Component {
public:
    Vec2 size;  // in units of the canvas; 0 0: as its content needs it
    Pivot pivot = Pivot::Centre;
    int depth = 0;
    Colour colour;  // multiplied with what it draws, and of nothing else
    float alpha = 1;
    Colour shade;  // laid over it for a while: pressed, switched off

    // The room it takes, in the units of its node. A touch inside it is meant for this widget.
    Area area() const;
    virtual Vec2 room() const { return size; }  // as wide and high as it is drawn
    float worldAlpha() const;                   // with that of everything above
    virtual void draw(Pen&) {}

    static void describe(Description<Widget>& d);
};

// The size of a picture of which one side or neither is given: it keeps its shape, or where it may
// be stretched, its other side.
constexpr Vec2 shapedSize(Vec2 given, Vec2 own, bool stretches = false) {
    if (given.x > 0 && given.y > 0)
        return given;
    if (given.x > 0)
        return {given.x, stretches || own.x <= 0 ? own.y : given.x * own.y / own.x};
    if (given.y > 0)
        return {stretches || own.y <= 0 ? own.x : given.y * own.x / own.y, given.y};
    return own;
}
