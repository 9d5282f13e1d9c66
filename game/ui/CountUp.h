#pragma once
#include "engine/widgets/Tween.h"

// Counts the number on its node's label up: <Label/> <CountUp prefix="+" duration="0.8" ease="outCubic"/>
//
//     labScore->count(1250);
class CountUp : public Tween {
public:
    std::string prefix;                // shown before the number
    void count(int to, int from = 0);  // `from` shows at once, also during the delay
    static void describe(Description<CountUp>& d);

protected:
    void apply(float t) override;

private:
    int from = 0, to = 0;
};
