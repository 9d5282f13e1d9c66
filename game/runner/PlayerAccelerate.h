#pragma once
#include "engine/scene/Component.h"
#include "game/runner/SpeedUp.h"

// The hero's speed-up from a zone on the road: it rises, holds and falls. He can't jump until it ends,
// nor change lanes until he has left the zone.
class PlayerAccelerate : public Component {
public:
    void SetAttribute(float maxMutiple, float accelerate, float duration);  // ignored while one runs
    void Logic(float dt);                                                   // RunDirector calls it in each fixed step
    void Reset();                                                           // ends it at once
    bool CheckEffect() const { return speedUp.running(); }
    static void describe(Description<PlayerAccelerate>& d);

private:
    SpeedUp speedUp;
};
