#pragma once
#include "engine/scene/Component.h"
class Sprite;

// The red rim that flickers over a run's display for a while after the hero was hurt.
class HurtVeil : public Component {
public:
    void show();        // again while it flickers: from the beginning
    void showSteady();  // as long, without flickering: a boss is angry
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<HurtVeil>& d);

private:
    Ref<Sprite> hurtSp;
    float left = 0;  // seconds
    bool flickers = true;
};
