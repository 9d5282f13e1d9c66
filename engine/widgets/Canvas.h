#pragma once
#include "engine/base/Area.h"
#include "engine/base/Current.h"
#include "engine/scene/Node.h"

class Painter;
class Panel;
class Screen;
class Widget;

// The space of all screens: portrait, 720 x 1280 units, the origin in the centre, x right, y up. A unit is 1/640 in world
// space, so the canvas is 2 high. Screen says where it lies in the window.
class Canvas : public Current<Canvas> {
public:
    static constexpr float UNITS_IN_WORLD = 640;
    Canvas(Node& root, const Screen& screen);  // the root of all screens, "UIRoot", gets its scale here
    ~Canvas();
    Node& root() const { return *top; }

    Vec2 fromWorld(Point place) const;  // of a node below the root
    Point toWorld(Vec2 point, float z = 0) const;

    // All widgets shown now, the nearest last, found again at each call.
    struct Shown {
        Widget* widget;
        const Panel* panel;            // the nearest above, or null
        Area clip;                     // what the panels above leave of the canvas
        Colour fade;                   // alpha and shade of all above
        bool answers = true;           // to fingers; as the panels above say
        bool holds(Vec2 point) const;  // in units of the canvas; by Widget::area and clip
    };
    const std::vector<Shown>& arrange();

    // Draws all that is shown. A node with models or particles is drawn with all below it where it stands
    // in the order; it has the depth of the nearest widget above it.
    void draw(Painter& painter);

    // Leaves a picture of all that can be seen at and below this node now. It fades in its place, before or
    // behind other panels, and grows or shrinks to `scale` meanwhile. So what is hidden at once still leaves softly.
    void leaveImage(Node& node, float seconds, float scale = 1);
    void leaveShade(Node& node, Colour colour, float seconds);  // the same for one colour over the whole window

private:
    struct Inner;
    void paint(Painter& painter, const Node* only);
    Ref<Node> top;
    const Screen& screen;
    Inner* inner;
};
