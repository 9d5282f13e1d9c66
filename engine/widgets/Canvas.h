#pragma once
#include "engine/base/Area.h"
#include "engine/scene/Node.h"

class Painter;
class Panel;
class Widget;

// The room of all screens: upright, 720 x 1280 units, the origin in the centre, x right, y up. It
// fits whole into every window and is never stretched; a window of another shape shows more of the
// surroundings. In the world of nodes a unit is 1/640, so the canvas is 2 high.
class Canvas {
public:
    static constexpr float WIDTH = 720, HEIGHT = 1280, UNITS_IN_WORLD = 640;
    explicit Canvas(Node& root);                           // of all screens, "UIRoot"; gets its scale here
    ~Canvas();
    Canvas(const Canvas&) = delete;
    static Canvas& current();
    Node& root() const { return *top; }

    void setWindow(int width, int height);                 // in pixels
    Area visible() const;                                  // the whole window in units; at least 720 x 1280
    float pixelsPerUnit() const { return scale; }
    Vec2 fromPixel(Vec2 pixel) const;                      // pixels count from the lower left corner
    Vec2 toPixel(Vec2 point) const;
    Vec2 fromWorld(Point place) const;                     // of any node below the root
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
    Vec2 window{WIDTH, HEIGHT};
    float scale = 1;
    Inner* inner;
};
