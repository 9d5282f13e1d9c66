#pragma once
#include "engine/scene/Component.h"
class GainList;
class Label;
class ProgressBar;
struct Improvement;

// The figures of the upgrade prompt: the name and level of a thing, the clicks to its next level, and
// its values beside those that the next step brings.
class UpgradeCard : public Component {
public:
    void show(const Improvement& improvement);
    void flash();  // the values have changed
    static void describe(Description<UpgradeCard>& d);

private:
    Ref<Label> labName, labLevel, labClicks;
    Ref<ProgressBar> clicks;
    Ref<GainList> gains;
};
