#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/Widget.h"

// What is on the display for a moment only: a banner, a number that rises, a flash. Its node is hidden in the
// layout. Showing it starts all tweens at and below the node; after its time it fades and hides itself.
class Shout : public Widget {
public:
    float seconds = 1;  // real ones, the fading included
    float fades = 0.25f;
    Handlers finished;

    void show();                              // again while it is there: from the beginning
    void hide() { node().setActive(false); }  // at once, without calling back
    void animationStep(float dt) override;
    static void describe(Description<Shout>& d);

private:
    float left = 0;
};
