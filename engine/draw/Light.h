#pragma once
#include "engine/draw/Drawable.h"

// The lighting of a scene, or of a figure on a screen. Colours are linear amounts of light. When several are in play, the
// one with the highest order is used.
class Light : public Drawable {
public:
    int order = 0;
    Vec3 towards{0.45f, 0.75f, -0.5f};  // the sun's place
    Colour sun{0.66f, 0.62f, 0.55f};
    Colour above{0.60f, 0.60f, 0.69f};  // what reaches faces that look up, the sun apart
    Colour below{0.46f, 0.46f, 0.53f};
    float rim = 0.22f;    // added at edges, most at upper ones
    float gloss = 0.14f;  // added where the sun is mirrored

    void draw(DrawList& list) override;
    static void describe(Description<Light>& d);
};
