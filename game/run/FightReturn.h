#pragma once
#include "game/run/hero/PlayerPart.h"

// A revival takes the enemies around the hero away. Where he only fights, he then hurries until the next ones are near.
class FightReturn : public PlayerPart {
public:
    float hurry = 5;          // times his speed
    float acceleration = 16;  // of that factor, a second
    void frameStep(float dt) override;
    static void describe(Description<FightReturn>& d);

private:
    static float room();  // how far he can run until the first enemy sets out; infinite without any
};
