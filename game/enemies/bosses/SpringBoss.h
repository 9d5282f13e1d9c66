#pragma once
#include "game/enemies/bosses/RunBoss.h"

// The holiday boss. Its health outlives the run.
class SpringBoss : public RunBoss {
public:
    float firecrackerTime = 5;
    void Logic(float dt);  // the hero calls it in each fixed step
    void Initalization();
    void Restart();
    void ResetLastQTE();
    void Account();  // the run has ended
    bool CheckDead() const { return false; }
    bool CheckTutorialStart() const { return false; }
    bool CheckSpeedSlowDown() const { return false; }
    void SlowCameraAni(float speed);
    void LightingFirecracker();
    void EndFirecracker();
    void ResumeHeroAction();
    std::string GetPlayerQteName() const { return {}; }
    Ref<Node> GetBossCameraTrans() const { return {}; }  // the camera of its present scene
    void OnSwipe(bool isLeft, Point place) override;
    static void describe(Description<SpringBoss>& d);
};
