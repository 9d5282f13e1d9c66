#pragma once
#include "engine/base/Vec.h"

class Chase;

// The thief's flight from a springboard. The board sets the place, the time and the attributes, in that order;
// the last one lifts him off.
class AirCrossChase {
public:
    explicit AirCrossChase(Chase& thief) : thief(thief) {}
    void SetStartPosition(Point place);  // of the take-off, in any lane: he stays in his own
    void SetTime(float seconds);
    void SetAttribute(float startSpeed, float gravity, float levelSpeed);
    void Logic(float dt);

private:
    Chase& thief;
    Point startPosition;  // on the middle of the road
    float curTime = 0, totalTime = 0, startSpeed = 0, gravity = 0, levelSpeed = 0;
};
