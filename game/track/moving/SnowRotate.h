#pragma once
#include "engine/scene/Component.h"

// A snowball: it turns on the spot until its starter (SnowballMoveTrigger) lets it go, then rolls backwards, towards the hero.
// Left behind, it returns to the pool.
class SnowRotate : public Component {
public:
    float moveSpeed = 100;      // the template's sets how fast it turns; the road's record how fast it comes
    Ref<Node> model;            // turns; its origin is the ball's middle
    bool isScrollBall = false;  // it rolls
    void Reset() { isScrollBall = false; }
    void created() override;
    void enabled() override { Reset(); }
    void fixedStep(float dt) override;
    static void describe(Description<SnowRotate>& d);

private:
    float rotateSpeed = 0;  // degrees a second
};
