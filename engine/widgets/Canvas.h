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

    // All visible widgets, the nearest last. They are collected anew at each call.
    struct Shown {
        Widget* widget;
        const Panel* panel;            // the nearest one above it, or null
        Area clip;                     // the part of the canvas to which the panels above clip it
        Colour fade;                   // its alpha and shade, including those of its ancestors
        bool answers = true;           // takes touches, unless a panel above refuses them
        bool holds(Vec2 point) const;  // in canvas units; by Widget::area() and clip
    };
    const std::vector<Shown>& arrange();

    // Draws everything that is visible. A node with models or particles is drawn together with its subtree, at the depth
    // of the nearest widget above it.
    void draw(Painter& painter);

    // Leaves an image of the node's subtree as it looks now. It fades out in its place between the other panels, and
    // scales to `scale` meanwhile. So a screen can be hidden at once and still disappear softly.
    void leaveImage(Node& node, float seconds, float scale = 1);
    void leaveShade(Node& node, Colour colour, float seconds);  // the same for one colour over the whole window
    float takeShades();                                         // ends the fading of such shades, and returns how dark they still were together
    void cutShades();                                           // they end, and until the next frame is drawn none begins
    bool cutsShades() const;
    void releaseUnused();  // memory that only makes the next image quicker

private:
    struct Inner;
    void paint(Painter& painter, const Node* only);
    Ref<Node> top;
    const Screen& screen;
    Inner* inner;
};
