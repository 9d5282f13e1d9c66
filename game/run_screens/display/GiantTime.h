#pragma once
#include "engine/scene/Component.h"

class ProgressBar;
class Tween;

// How long the hero stays a giant, behind his heels. It warns before he shrinks.
class GiantTime : public Component {
public:
    float warning = 1.5f;  // seconds
    void frameStep(float dt) override;
    static void describe(Description<GiantTime>& d);

private:
    Ref<Node> face;
    Ref<ProgressBar> left;
    Ref<Tween> pulse;  // of both
    float whole = 0;   // seconds
};
