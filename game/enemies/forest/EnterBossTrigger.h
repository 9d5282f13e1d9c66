#pragma once
#include "game/runner/PlayerPart.h"

// Where a forest boss from the pool meets the hero. It acts once each time it is laid on the road.
class EnterBossTrigger : public PlayerPart {
public:
    void enabled() override { isFirstGame = true; }
    void disabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<EnterBossTrigger>& d);

private:
    static int heroGrowth();

    std::string boss;                 // its name in the pool
    int bossId = 1;                   // the row of its levels; the next two are for heroes who have grown beyond the level
    bool isMove = false;              // the hero runs on during the fight
    Ref<Node> bossTarget, view;       // where it appears, and where the run camera waits meanwhile
    std::vector<Ref<Node>> bossOpen;  // signs of the fight, which are hidden when the trigger goes
    bool isFirstGame = true;
};
