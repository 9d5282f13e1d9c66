#pragma once
#include "engine/scene/Component.h"

class Sprite;

// Shows a value from 0 to 1 by filling the sprite "bar" below its node.
class ProgressBar : public Component {
public:
    float value() const { return now; }
    void setValue(float value);  // clamped; at 0 the bar is hidden
    void enabled() override { show(); }
    static void describe(Description<ProgressBar>& d);

private:
    void show();
    float now = 0;
    Ref<Sprite> bar;
};
