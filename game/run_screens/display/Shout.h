#pragma once
#include "engine/scene/Handlers.h"
#include "engine/widgets/Widget.h"

// Something that appears for a moment only: a banner, a rising number, a flash. Its node is hidden in the layout.
// show() restarts all tweens at and below the node; after `seconds` it has faded and hides itself.
class Shout : public Widget {
public:
    float seconds = 1;  // of interface time, the fading included
    float fades = 0.25f;
    Handlers finished;

    void show();                              // restarts it if it is showing
    void hide() { node().setActive(false); }  // at once, without calling `finished`
    void animationStep(float dt) override;
    static void describe(Description<Shout>& d);

private:
    float left = 0;
};
