#pragma once
#include "engine/scene/Component.h"

class Sprite;

// A finger that taps again and again.
class UIClickDown : public Component {
public:
    void animationStep(float dt) override;
    static void describe(Description<UIClickDown>& d);

private:
    float timeGap = 0.5f;  // seconds for each of its two pictures
    Ref<Sprite> click;
};
