#pragma once
#include "engine/scene/Component.h"

// An enemy that is swapped for a figure of its death, and back.
class SlideEnemy : public Component {
public:
    void swapForDead();
    void swapBack();
    static void describe(Description<SlideEnemy>& d);

private:
    std::string deadTemplate;
    Ref<Node> enemyDead;
};
