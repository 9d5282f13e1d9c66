#pragma once
#include "engine/scene/Component.h"

class Camera;

// Shakes the picture of the camera beside it until Reset. It stands still while the run is paused.
class ScreenShake : public Component {
public:
    static Ref<ScreenShake> self;
    float fps = 20;                                      // new places a second while it trembles
    float shakeDelta = 0.005f;                           // how far, in parts of the window
    float downTime = 0.5f, upTime = 0.5f, interval = 0;  // of a heavy step, and the rest after it
    float offset = 2;                                    // its depth, times `shakeDelta` and `downTime`

    void StartEffect();        // trembles; that comes before the steps
    void StartUpDownEffect();  // heavy steps
    void Reset();
    void created() override;
    void frameStep(float dt) override;
    static void describe(Description<ScreenShake>& d);

private:
    void tremble(float dt);
    float step(float dt);
    Ref<Camera> cam;
    Vec2 atRest;
    bool isShakeCamera = false, isShakeCameraUpDown = false;
    float frameTime = 0, stepTime = 0;
};
