#pragma once
#include "engine/scene/Component.h"

class DrawList;

// A visible component, such as Model, Particles, Trail or BlobShadow. Each frame the renderer calls draw() on every one in
// play, once for each camera that shows its node's layer. Below the interface's root the canvas draws it instead, through
// Painter::scene.
class Drawable : public Component {
public:
    virtual void draw(DrawList&) {}
    static void describe(Description<Drawable>& d);
};
