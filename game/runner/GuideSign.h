#pragma once
#include "game/runner/PlayerPart.h"

// Leads the hero to a side lane, as a signpost on the road tells. He stands still and his lanes are
// locked until he is there.
class GuideSign : public PlayerPart {
public:
    void OnStart(int roadIndex, Vec3 direction, float speed);  // ignored while it leads
    void Logic(float dt);                                      // RunDirector calls it in each fixed step
    void Reset();
    bool CheckEffect() const { return showEffect; }
    static void describe(Description<GuideSign>& d);

private:
    bool showEffect = false;
    Vec3 m_moveDirection;
    float speed = 0;  // along it; below 0: against it
    float curTime = 0, totalTime = 0;
};
