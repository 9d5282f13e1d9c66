#pragma once
#include "engine/widgets/Widget.h"

// Holds its node at an edge or a corner of what the window shows, so that a taller one has no gap: the
// node's place in the template counts from there. The node stands below one that rests in the middle
// of the screen, as the root of a panel does.
class Anchor : public Component {
public:
    Pivot side = Pivot::Centre;
    bool cover = false;  // its first widget gets the size of all that is seen: backgrounds, shades
    bool grow = false;   // all below grows as a background does that covers a taller window: a figure on its stage

    void created() override;
    void enabled() override { follow(); }
    void lateStep(float) override { follow(); }
    static void describe(Description<Anchor>& d);

private:
    void follow();
    Area seen;  // for which the node was placed
    float grown = 1;
};
