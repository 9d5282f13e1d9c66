#pragma once
#include "engine/draw/Drawable.h"

// The light of a scene or of a figure on a screen; placed in a template, it sets the theme. Colours are
// amounts of light, not colours as seen. Of several in play the one with the highest order counts.
class Light : public Drawable {
public:
    int order = 0;
    Vec3 towards{0.45f, 0.75f, -0.5f};                 // the sun
    Colour bright{1.20f, 1.13f, 1.04f};                // on faces that look at it
    Colour shade{0.54f, 0.56f, 0.66f};                 // on those that look away
    float rim = 0.22f;                                 // added at upright edges
    float gloss = 0.14f;                               // added where the sun is mirrored

    void draw(DrawList& list) override;
    static void describe(Description<Light>& d);
};
