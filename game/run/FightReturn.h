#pragma once
#include "game/run/hero/PlayerPart.h"

// A revival takes the enemies around the hero away. Where he only fights, he then hurries until the next ones are near.
class FightReturn : public PlayerPart {
public:
    float hurry = 2;         // times his speed
    float acceleration = 4;  // of that factor, a second
    float meets = 290;       // Enemies so far ahead are about to set out, and count on his usual speed.
    void frameStep(float dt) override;
    static void describe(Description<FightReturn>& d);
};
