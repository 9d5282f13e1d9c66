#pragma once
#include "engine/draw/Drawable.h"

// The sky of a theme, where a camera clears to it: from `horizon`, which should be the haze's colour, to `top`.
class Sky : public Drawable {
public:
    int order = 0;
    Colour horizon{0.87f, 0.96f, 1}, top{0.35f, 0.72f, 0.96f};
    float height = 20;  // degrees above the horizon at which it is nearly `top`

    void draw(DrawList& list) override;
    static void describe(Description<Sky>& d);
};
