#pragma once
#include "engine/draw/Drawable.h"

// The round shadow below an object. It stays on the ground during a jump and gets smaller and paler. The player reads height
// from it, so it is always drawn.
class BlobShadow : public Drawable {
public:
    Vec2 size{9, 9};   // across and along the node, in its own units
    float ground = 0;  // the height in the world on which it lies; a character on a slope updates it
    float reach = 60;  // above the ground by so much it is at its smallest
    Colour colour{0.10f, 0.08f, 0.25f, 0.38f};

    void draw(DrawList& list) override;
    static void describe(Description<BlobShadow>& d);
};
