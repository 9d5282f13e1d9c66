#pragma once
#include "game/track/Hazard.h"

// Where a bomber's bomb hurts whoever runs into it or its fire; what protects the hero sets it off harmlessly.
class BombTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<BombTrigger>& d);
};
