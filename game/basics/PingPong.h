#pragma once
#include <cmath>

// Rises with `value` from 0 to `most`, falls back to 0, and so on.
inline float pingPong(double value, double most) { return float(most - std::abs(most - std::fmod(value, 2 * most))); }
