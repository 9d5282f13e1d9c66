#pragma once
#include "game/track/machines/RoadMachine.h"

// Spins about its own upright axis, or the world's.
class Rotate1 : public RoadMachine {
public:
    float rotSpeed = 1;  // degrees a second
    bool isWorld = false;
    static void describe(Description<Rotate1>& d);

protected:
    void work(float dt) override;
};
