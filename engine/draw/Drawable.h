#pragma once
#include "engine/scene/Component.h"

class DrawList;

// A component that is seen: Model, Particles, Trail, BlobShadow. Each frame the renderer asks every
// one that is in play, once for each camera that shows its node's layer. Below the interface's root
// the widgets ask for it, through Painter::scene.
class Drawable : public Component {
public:
    virtual void draw(DrawList&) {}
    static void describe(Description<Drawable>& d);
};
