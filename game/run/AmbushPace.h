#pragma once
#include "game/run/hero/PlayerPart.h"

// Gives the endless run's ambushes the reach and the pace that the levels' fights get from their table, and announces them.
// It follows the hero's touch mode, so he has his own speed back however the ambush ends.
class AmbushPace : public PlayerPart {
public:
    float reach = 120;         // Enemies nearer than this are large enough to aim at.
    float speed = 90;          // units a second, however fast the run has become
    float acceleration = 120;  // units a second, each second
    void frameStep(float dt) override;
    static void describe(Description<AmbushPace>& d);

private:
    void begin();
    bool fighting = false;
    float ownSpeed = 0;  // 0 while he runs at it
};
