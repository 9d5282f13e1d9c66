#pragma once
#include "engine/base/Area.h"
#include "engine/scene/Node.h"

class Panel;
class Screen;
class Widget;

// The room of all screens: upright, 720 x 1280 units, the origin in the centre, x right, y up. In the
// world of nodes a unit is 1/640, so the canvas is 2 high. Where it lies in the window: Screen.
class Canvas {
public:
    static constexpr float UNITS_IN_WORLD = 640;
    Canvas(Node& root, const Screen& screen);              // the root of all screens, "UIRoot", gets its scale here
    ~Canvas();
    Canvas(const Canvas&) = delete;
    static Canvas& current();
    Node& root() const { return *top; }

    Area visible() const;                                  // what the window shows: a tall one more than 1280
    Vec2 fromWorld(Point place) const;                     // of a node below the root
    Point toWorld(Vec2 point, float z = 0) const;

    // All widgets shown now, the nearest last, found anew at each call.
    struct Shown {
        Widget* widget;
        const Panel* panel;                                // the nearest above, or none
        Area clip;                                         // what the panels above leave of the canvas
        Colour fade;                                       // alpha and shade of all above
        bool holds(Vec2 point) const;                      // in units of the canvas; by Widget::area and clip
    };
    const std::vector<Shown>& arrange();

private:
    struct Inner;
    Ref<Node> top;
    const Screen& screen;
    Inner* inner;
};
