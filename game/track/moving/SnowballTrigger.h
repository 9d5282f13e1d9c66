#pragma once
#include "game/track/Hazard.h"

// What a snowball does: it costs the hero a hit point, and a strong blow bursts it. On the layer "Track".
class SnowballTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SnowballTrigger>& d);
};
