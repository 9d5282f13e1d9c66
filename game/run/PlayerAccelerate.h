#pragma once
#include "engine/scene/Component.h"

// The hero's speed-up from a zone on the road: it rises, holds and falls. While it runs his lanes are
// locked and he can't jump.
class PlayerAccelerate : public Component {
public:
    void SetAttribute(float maxMutiple, float accelerate, float duration);  // ignored while one runs
    void Logic(float dt);                                                   // the hero calls it in each fixed step
    void Reset();                                                           // ends it at once
    bool CheckEffect() const { return showEffect; }
    static void describe(Description<PlayerAccelerate>& d);

private:
    enum { Type_Up, Type_Still, Type_Down } accelerateType = Type_Up;
    bool showEffect = false;
    float duration = 0, maxMutiple = 1, accelerate = 0;
    float playerMutiple = 1;  // the hero's `playTime` when it began: from there it rises, and there it ends
    float curTime = 0, deltaMutiple = 0;
};
