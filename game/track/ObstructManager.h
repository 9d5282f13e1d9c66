#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// Lets an obstacle fly off when something strong strikes it: up and away ahead of the hero, smaller and
// smaller, until the pool has it back.
class ObstructManager : public Component {
public:
    float speed = 1000;
    SoundClip clip;
    void OnStart();
    bool CheckStartFly() const { return startFly; }
    void disabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<ObstructManager>& d);

private:
    Vec3 direction, size;
    bool startFly = false;
};
