#pragma once
#include "engine/scene/Component.h"

// The small missions of an older run, one after the other. Each completed one pays coins and a chest for the reward box.
// Kills also bring energy and, every few, a chest.
class RunMissions : public Component {
public:
    void frameStep(float dt) override;
    void endRun();  // the mission under way is listed as failed
    static void describe(Description<RunMissions>& d);

private:
    void countKills();
    void begin();

    int energyPerKill = 20, killsPerChest = 2;
    float pause = 4;  // seconds between two missions
    int kills = 0;
    int row = -1, countAtStart = 0;
    bool underWay = false;
    float untilNext = 0;
};
