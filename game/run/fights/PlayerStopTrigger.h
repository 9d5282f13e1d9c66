#pragma once
#include "game/runner/PlayerPart.h"

class DefendEnemyManager;
class WaveDefendCamera;
struct LastDefenseEvent;

// Stops the hero at a place where he must defend himself, once each time its piece of road is laid. The level's record
// says how many enemies come, and when. He runs on when they are beaten.
class PlayerStopTrigger : public PlayerPart {
public:
    Ref<DefendEnemyManager> defendEnemyManager;
    Ref<Node> skillIcon;               // the road puts it on the very first stop, whose enemies teach the one-hit kill
    Ref<WaveDefendCamera> waveCamera;  // shows that lesson

    void enabled() override;
    void disabled() override;
    void volumeEntered(Volume& other) override;
    void OnWaveDefendEvent(LastDefenseEvent& event);  // the banner of the last wave was read
    void CreateEnemy();
    void ReleaseSkill();
    void StartStoneTutorial();
    static void describe(Description<PlayerStopTrigger>& d);

private:
    void startWaves();
    void startWave();
    bool isFirstGame = true;   // it has not acted yet
    bool isLastScene = false;  // the last stop: its enemies wait for the banner
};
