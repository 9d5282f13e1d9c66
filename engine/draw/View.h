#pragma once
#include "engine/base/Area.h"

// A camera's position, projection and viewport: the mathematics that drawing, culling and picking share.
struct View {
    Point eye;
    Vec3 right{1, 0, 0}, up{0, 1, 0}, ahead{0, 0, 1};  // of length 1
    Vec2 spread{1, 1};                                 // half of what is seen, at a distance of 1; of a flat view at any distance
    Vec2 shift;                                        // of the picture, in halves of it: a shake
    float nearest = 1, farthest = 1000;
    bool flat = false;  // things don't shrink with distance
    Area pixels{{0, 0}, {720, 1280}};

    Vec3 toPixel(Point place) const;  // z: how far ahead, below 0 behind the eye
    struct Ray {                      // way has length 1
        Point from;
        Vec3 way;
    };
    Ray through(Vec2 pixel) const;
    void clipRows(float (&rows)[16]) const;  // from a place relative to the eye to the GPU's clip space

    // Inside: dot(normal, place - eye) + offset >= 0.
    struct Plane {
        Vec3 normal;
        float offset;
    };
    void planes(Plane (&six)[6]) const;
};
