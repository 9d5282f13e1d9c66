#pragma once
#include "engine/widgets/Widget.h"
class Picture;

// Shows a dimmed texture beside the canvas, in a window that is wider or taller than the game can fill. It loads nothing
// in any other window.
class SideScenery : public Widget {
public:
    std::string picture;

    void draw(Pen& pen) override;
    static void describe(Description<SideScenery>& d);
};
