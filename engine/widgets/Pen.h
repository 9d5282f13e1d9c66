#pragma once
#include "engine/base/Area.h"

class Node;
class Painter;
class Picture;
class Screen;

// What a widget draws with. It takes coordinates in the units of the widget's node.
class Pen {
public:
    Pen(Painter& painter, const Screen& screen) : painter(painter), screen(screen) {}
    void standOn(const Node& node, const Placement& canvas);

    Vec2 onCanvas(Vec2 point) const { return origin + right * point.x + up * point.y; }
    void picture(const Picture& picture, Area place, Area uv, Colour colour);  // uv: from the texture's top left
    void quad(const Picture& picture, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour colour);

    Painter& painter;
    const Screen& screen;
    Colour fade;             // alpha and shade of the widget, including those of its ancestors
    Vec2 origin, right, up;  // the node's place and axes on the canvas
};
