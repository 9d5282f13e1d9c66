#pragma once
#include "engine/scene/Component.h"

// The boss on the roof of the escort bus.
class ProtectedBossQTE : public Component {
public:
    float slowSpeed = 0.1f;
    int maxHp = 0;
    void Initalization();
    void Logic(float dt);  // the bus calls it in each fixed step
    void Reset();
    void Revive();
    void PauseAnimation();
    void ResumeAnimation();
    void SlowCameraAni(float speed);
    bool CheckSpeedSlowDown() const { return false; }
    float GetCurSlowSpeed() const { return 1; }  // of the hero's speed meanwhile
    static void describe(Description<ProtectedBossQTE>& d);
};
