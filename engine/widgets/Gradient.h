#pragma once
#include "engine/widgets/Widget.h"

// A rectangle that goes from its colour at the top to another one at the bottom. It has no texture: without a graphics card, a
// large one takes a fraction of a sprite's time.
class Gradient : public Widget {
public:
    Colour endColour{1, 1, 1, 0};
    void draw(Pen& pen) override;
    static void describe(Description<Gradient>& d);
};
