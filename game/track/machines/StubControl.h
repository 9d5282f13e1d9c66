#pragma once
#include "game/track/machines/RoadMachine.h"

// A stump that stands until it is sent "Active". Then it tips over towards the hero, and swings until it is hidden.
class StubControl : public RoadMachine {
public:
    void Active();
    void enabled() override;
    static void describe(Description<StubControl>& d);

protected:
    void work(float dt) override;

private:
    bool actived = false;
    float swung = 0;  // degrees, there and back
};
