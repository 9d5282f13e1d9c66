#pragma once
#include "game/runner/PlayerPart.h"

// The hero's pace in the endless run, which has no row in the table of levels: each land makes him a little faster than the one
// before. Its ambushes have the reach and the pace of the levels' fights; they are announced, and he has his own speed back
// however they end.
class EndlessPace : public PlayerPart {
public:
    float faster = 8;          // units a second, in each new land
    int most = 3;              // lands that make him faster
    float reach = 120;         // Enemies nearer than this are large enough to aim at.
    float fight = 90;          // units a second while an ambush has enemies left, however fast the run has become
    float acceleration = 120;  // units a second, each second
    void frameStep(float dt) override;
    static void describe(Description<EndlessPace>& d);

private:
    void beginFight();
    float& own();
    bool wasAmbushed = false;
    int places = 0;      // that have made him faster
    float ownSpeed = 0;  // 0 while he runs at it
};
