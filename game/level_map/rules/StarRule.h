#pragma once
#include <vector>

// The stars of a won level, 0 to 3, from what the run measured (the cell Tmp_Data1). Rising thresholds
// mean "more is better", all others "less is better"; a threshold itself counts. A win earns at least
// one star. A measure below 0 means that nothing was measured, and gives no star.
int starsFor(int measure, const std::vector<int>& thresholds);
