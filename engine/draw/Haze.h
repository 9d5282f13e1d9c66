#pragma once
#include "engine/draw/Drawable.h"

// What distance fades into, evenly from `start` to `end`, measured ahead of the camera. A theme has
// one; a zone of fog has its own with a higher order, switched on while it lasts. All may change each frame.
class Haze : public Drawable {
public:
    int order = 0;
    float start = 450, end = 950;
    Colour colour{0.87f, 0.96f, 1};  // a: how much of things is covered at the end

    void draw(DrawList& list) override;
    static void describe(Description<Haze>& d);
};
