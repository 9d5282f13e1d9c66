#pragma once
#include "engine/scene/Component.h"

// The hero's way from one wave stop to the next, as the display shows it. He has one on such levels.
class WaveDefend : public Component {
public:
    void OnStart(Point from, float maxDistance);
    void Logic(float dt);  // RunDirector calls it in each fixed step
    void Reset();          // he has arrived
    bool CheckPlayerMove() const { return startMove; }
    void created() override;
    static void describe(Description<WaveDefend>& d);

private:
    float maxDistance = 0;  // 0: the next stop isn't laid yet
    Point initPosition;
    bool startMove = false;
};
