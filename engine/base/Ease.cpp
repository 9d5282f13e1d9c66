#include "engine/base/Ease.h"
#include <cmath>
#include <numbers>

static constexpr float PI = std::numbers::pi_v<float>;
static constexpr float BEYOND = 1.70158f;  // overshoots by 10 %

static float power(float t, int exponent) { return exponent == 2 ? t * t : t * t * t; }
static float in(float t, int exponent) { return power(t, exponent); }
static float out(float t, int exponent) { return 1 - power(1 - t, exponent); }
static float inOut(float t, int exponent) { return t < 0.5f ? power(2 * t, exponent) / 2 : 1 - power(2 - 2 * t, exponent) / 2; }
static float inBack(float t) { return t * t * ((BEYOND + 1) * t - BEYOND); }
static float outBounce(float t) {  // four hops, each half as long as the one before
    static constexpr float N = 7.5625f, D = 2.75f;
    if (t < 1 / D)
        return N * t * t;
    if (t < 2 / D) {
        t -= 1.5f / D;
        return N * t * t + 0.75f;
    }
    if (t < 2.5f / D) {
        t -= 2.25f / D;
        return N * t * t + 0.9375f;
    }
    t -= 2.625f / D;
    return N * t * t + 0.984375f;
}
static float passing(float t) {  // never quite stops: a twentieth of the way is linear
    const float fromMiddle = 2 * t - 1;
    return 0.5f + 0.475f * power(power(fromMiddle, 3), 3) + 0.025f * fromMiddle;
}

float eased(Ease ease, float t) {
    if (t <= 0)
        return 0;
    if (t >= 1)
        return 1;
    switch (ease) {
    case Ease::InQuad: return in(t, 2);
    case Ease::OutQuad: return out(t, 2);
    case Ease::InOutQuad: return inOut(t, 2);
    case Ease::InCubic: return in(t, 3);
    case Ease::OutCubic: return out(t, 3);
    case Ease::InOutCubic: return inOut(t, 3);
    case Ease::OutExpo: return 1 - std::exp2(-10 * t);
    case Ease::InOutSine: return 0.5f - 0.5f * std::cos(PI * t);
    case Ease::InBack: return inBack(t);
    case Ease::OutBack: return 1 - inBack(1 - t);
    case Ease::OutElastic: return 1 + std::exp2(-10 * t) * std::sin((10 * t - 0.75f) * 2 * PI / 3);
    case Ease::OutBounce: return outBounce(t);
    case Ease::Passing: return passing(t);
    default: return t;
    }
}
