#pragma once
#include "engine/scene/Component.h"

// The hero's flight from a springboard. While it lasts it places him; he may still change lanes. AirCrossTrigger says
// from where, how long and how steep, in this order: place, time, attributes. The last one lifts him off.
class AirCross : public Component {
public:
    void SetStartPosition(Point place);  // of the take-off, in any lane: he stays in his own
    void SetTime(float seconds);
    void SetAttribute(float startSpeed, float gravity, float levelSpeed, Vec3 upOffset,
                      Vec3 downOffset);  // offsets of the camera: sideways, height, distance
    void Logic(float dt);                // RunDirector calls it in each fixed step of the flight
    void end();                          // wherever he is: from now on something else moves him
    // The follow camera's offsets: those of the climb, of the descent, and no longer the flight's.
    void SetUpCameraOffset() const;
    void SetDownCameraOffset() const;
    void ResetCameraOffset() const;
    static void describe(Description<AirCross>& d);

private:
    Point startPosition;  // below the middle of the road
    Vec3 up_offset, down_offset;
    float curTime = 0, totalTime = 0, startSpeed = 0, gravity = 0, levelSpeed = 0;
    float preHeight = 0;
    bool isFlyGround = false;  // stretches his legs towards the road
    bool isMaxHeight = false;
};
