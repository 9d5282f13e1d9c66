#pragma once
#include "engine/scene/Component.h"

// The hero's flight from a springboard. While it lasts it places him; he may still change lanes.
class AirCross : public Component {
public:
    void SetStartPosition(Point place);
    void SetTime(float seconds);
    void SetAttribute(float startSpeed, float gravity, float levelSpeed, Vec3 upOffset, Vec3 downOffset);
    void Logic(float dt);              // the hero calls it in each fixed step of the flight
    static void describe(Description<AirCross>& d);
};
