#pragma once
#include "engine/scene/Component.h"

class Camera;

// Carries the opening's camera from where the hero starts into the place of the follow camera, however fast
// he runs, so that nobody sees the one give way to the other. The opening's clip moves the camera below this
// node: it begins wherever it likes and ends at 0 0 0, unturned.
class OpeningCamera : public Component {
public:
    Ref<Camera> camera;
    float leaves = 0.6f, arrives = 1.6f;               // seconds after the clip's start
    void begin();
    void fixedStep(float dt) override;
    void frameStep(float dt) override;
    static void describe(Description<OpeningCamera>& d);
private:
    float share() const;               // of the way
    Vec3 home;
    Turn homeTurn;
    bool started = false;
    float time = 0;
};
