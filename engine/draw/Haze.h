#pragma once
#include "engine/draw/Drawable.h"

// Linear fog from `start` to `end`, measured ahead of the camera. Each theme has one; a foggy zone switches on its own with
// a higher order. All fields may change each frame.
class Haze : public Drawable {
public:
    int order = 0;
    float start = 450, end = 950;
    Colour colour{0.87f, 0.96f, 1};  // a: how much of things is covered at the end

    void draw(DrawList& list) override;
    static void describe(Description<Haze>& d);
};
