#pragma once
#include "engine/scene/Component.h"

// Keeps an obstacle from hiding the hero. One that he crashes into tumbles away in a cloud of splinters, and one that he has
// passed fades before it comes between him and the camera. Only its look changes: its volumes stay as they are.
class Wreck : public Component {
public:
    void crash();
    void enabled() override;
    void frameStep(float dt) override;
    static void describe(Description<Wreck>& d);

private:
    void setAlpha(float wanted);
    float alpha = 1;
    bool crashed = false;
};
