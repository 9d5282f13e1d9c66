#pragma once
#include "engine/scene/Component.h"
class CountUp;

// Score, distance, coins and kills of the run, as the pause and the settlement show them (screens/run_screens/parts/run_tally).
class RunTally : public Component {
public:
    void RefreshInfo(float seconds);  // they count up from 0 in that time
    static void describe(Description<RunTally>& d);

private:
    Ref<CountUp> labCoin, labScore, labDistance, labKiller;
};
