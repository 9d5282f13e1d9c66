#pragma once
#include "engine/widgets/Widget.h"

// Keeps its node at an edge or a corner of the visible area, whatever the window's shape. The node's position in the
// template counts from that side. Its parent must be centred on the screen, as the root of a panel is.
class Anchor : public Component {
public:
    Pivot side = Pivot::Centre;
    bool cover = false;  // the first widget fills the visible area: for backgrounds and shades
    bool grow = false;   // the node is scaled like a background that covers the window: for a figure on its stage

    void created() override;
    void enabled() override { follow(); }
    void lateStep(float) override { follow(); }
    static void describe(Description<Anchor>& d);

private:
    void follow();
    Area seen;  // the visible area for which the node was placed
    float grown = 1;
};
