#pragma once
#include "engine/scene/Component.h"

// Gives an older run its small goals. It sets the run missions one after the other and pays their coins; each one that
// is met, and every so many kills, bring a chest for the reward box; and every kill brings energy.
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
