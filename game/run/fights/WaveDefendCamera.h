#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"

// Shows the first stop of the wave lesson: the run's camera goes to the stone men and comes back, then the
// one-hit kill is taught, then the wave begins.
class WaveDefendCamera : public Component {
public:
    Ref<Node> target;                                       // the place to which the camera goes
    Vec3 rotation;                                          // the angles to which it turns
    float moveSpeed = 2, rotateSpeed = 2;                   // parts of the way a second
    float totalTime = 3, stoneTime = 1, skillDelay = 0.5f;  // seconds: of the move, until the stone men show themselves, until the lesson

    void OnStart(CallBack_Void releaseSkill, CallBack_Void createEnemy, CallBack_Void stoneTutorial);
    void enabled() override { isCameraMove = false; }
    void lateStep(float dt) override;
    static void describe(Description<WaveDefendCamera>& d);

private:
    void moveCamera(float dt);
    bool isCameraMove = false;
    Ref<Node> cameraTrans;
    Point initPosition;
    Turn initRotation;
    float curTime = 0, curDelay = 0;
    CallBack_Void createEnemy, stoneTutorial;
};
