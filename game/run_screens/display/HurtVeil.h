#pragma once
#include "engine/scene/Component.h"
class Sprite;

// The red rim that flickers over a run's display for a while after the hero was hurt.
class HurtVeil : public Component {
public:
    void show();        // restarts it if it is running
    void showSteady();  // without flickering, for an angry boss
    void enabled() override;
    void animationStep(float dt) override;
    static void describe(Description<HurtVeil>& d);

private:
    Ref<Sprite> hurtSp;
    float left = 0;  // seconds
    bool flickers = true;
};
