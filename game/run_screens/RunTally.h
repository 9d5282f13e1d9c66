#pragma once
#include "engine/scene/Component.h"
class Label;

// Score, distance, coins and kills of the run, as the pause and the settlement show them (screens/parts/run_tally).
class RunTally : public Component {
public:
    void RefreshInfo(float seconds);               // they count up from 0 in that time
    void animationStep(float dt) override;
    static void describe(Description<RunTally>& d);
private:
    void show(float share);
    Ref<Label> labCoin, labScore, labDistance, labKiller;
    float counted = 0, duration = 0;               // seconds
};
