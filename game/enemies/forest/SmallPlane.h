#pragma once
#include "game/enemies/forest/BossMissile.h"

// A plane of the stone boss. It rises from his shoulders and then dives at the hero in a straight line.
class SmallPlane : public BossMissile {
public:
    void SetStartPosition(Point start, bool isSlowly);
    float PlayParticles();  // of its explosion; returns the longest duration
    static void describe(Description<SmallPlane>& d);

private:
    void fly(float dt) override;
    float burst() override;

    std::string flyUpName, flyForwardName;
    float flyHeight = 10;
    float totalTime = 1, attackTime = 0;  // of the dive; when in it the plane can hit and be hit
    Ref<Node> deadEffect;

    bool isRising = false;
    float flyUpTime = 0, curTotalTime = 0;
    Point endPosition;
};
