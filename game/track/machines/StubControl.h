#pragma once
#include "engine/scene/Component.h"

// A stump that stands until it is sent "Active". Then it tips over towards the hero, and swings until it is hidden.
class StubControl : public Component {
public:
    void Active();
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<StubControl>& d);

private:
    bool actived = false;
    float swung = 0;  // degrees, there and back
};
