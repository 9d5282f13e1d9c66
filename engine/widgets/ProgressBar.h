#pragma once
#include "engine/scene/Component.h"

class Sprite;

// Shows a value from 0 to 1 by the sprite "bar" below its node, which fills as far.
class ProgressBar : public Component {
public:
    float value() const { return now; }
    void setValue(float value);  // what lies outside is cut off; at 0 the bar is hidden
    void enabled() override { show(); }
    static void describe(Description<ProgressBar>& d);

private:
    void show();
    float now = 0;
    Ref<Sprite> bar;
};
