#pragma once
#include "game/run/hero/PlayerPart.h"

class DefendEnemyManager;
class WaveDefendCamera;
struct LastDefenseEvent;

// The place on the road where the hero stops and defends himself. It acts once each time its piece of road
// is laid. When and how many enemies come stands in the level's record. They let him go on when they are beaten.
class PlayerStopTrigger : public PlayerPart {
public:
    Ref<DefendEnemyManager> defendEnemyManager;
    Ref<Node> skillIcon;               // of the lesson at the first stop; may be none
    Ref<WaveDefendCamera> waveCamera;  // shows it then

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
