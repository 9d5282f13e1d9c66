#pragma once
#include "game/runner/PlayerPart.h"

// Where the hero stops to fight the holiday boss. It acts once each time its piece of road is laid.
class SpringBossStopTrigger : public PlayerPart {
public:
    void enabled() override { isFirstGame = true; }
    void disabled() override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<SpringBossStopTrigger>& d);

private:
    Ref<Node> bossTarget, enemyGroup;  // where the boss stands, and where its minions come from
    Ref<Node> view;                    // where the run camera waits meanwhile
    bool isFirstGame = true;
};
