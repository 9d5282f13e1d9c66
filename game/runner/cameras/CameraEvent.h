#pragma once
#include "engine/scene/Component.h"

// Receives the events of the clip with which the run camera swings to a boss.
class CameraEvent : public Component {
public:
    static inline Ref<CameraEvent> self;
    bool isPlayAttack = false;

    void CameraMoveEnd();  // the camera has arrived: the boss can be attacked
    void PlayAttack() { isPlayAttack = true; }
    void created() override { self = this; }
    void enabled() override { isPlayAttack = false; }
    static void describe(Description<CameraEvent>& d);
};
