#pragma once
#include "engine/scene/Component.h"

class Camera;

// Carries the opening's camera along with the hero, and then over into the place of the follow camera, so that
// the switch between the two can't be seen. The opening's clip moves the camera below this node: it begins
// wherever it likes and ends at 0 0 0, unturned.
class OpeningCamera : public Component {
public:
    Ref<Camera> camera;
    float leaves = 1.8f, arrives = 2.5f;  // seconds after begin()
    float closeness = 25;                 // share of the way to the hero, a second: lower, and he gets ahead of it
    void begin();
    void fixedStep(float dt) override;
    static void describe(Description<OpeningCamera>& d);

private:
    float share() const;  // of the way from him to the follow camera
    Point besideHero;
    float time = 0;
};
