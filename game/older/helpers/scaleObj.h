#pragma once
#include "engine/scene/Component.h"

// Shrinks its node to a half and grows it back, every two seconds.
class scaleObj : public Component {
public:
    void animationStep(float dt) override;
    static void describe(Description<scaleObj>& d);

private:
    float uptime = 0;
};
