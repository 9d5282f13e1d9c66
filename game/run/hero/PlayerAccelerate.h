#pragma once
#include "engine/scene/Component.h"
#include "game/run/hero/SpeedUp.h"

// The hero's speed-up from a zone on the road: it rises, holds and falls. While it runs his lanes are
// locked and he can't jump.
class PlayerAccelerate : public Component {
public:
    void SetAttribute(float maxMutiple, float accelerate, float duration);  // ignored while one runs
    void Logic(float dt);                                                   // the hero calls it in each fixed step
    void Reset();                                                           // ends it at once
    bool CheckEffect() const { return speedUp.running(); }
    static void describe(Description<PlayerAccelerate>& d);

private:
    SpeedUp speedUp;
};
