#pragma once

// An easing curve. "In" starts slowly and "out" arrives slowly; back overshoots, elastic swings and bounce hops at the end.
// Passing rushes in, lingers halfway and rushes out, for banners that must be read.
enum class Ease {
    Line,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    OutExpo,
    InOutSine,
    InBack,
    OutBack,
    OutElastic,
    OutBounce,
    Passing
};
constexpr const char* namesOf(Ease) {
    return "line inQuad outQuad inOutQuad inCubic outCubic inOutCubic outExpo inOutSine inBack outBack outElastic outBounce passing";
}

// How far the change is at t from 0 to 1. Exactly 0 and 1 at the two ends, and beyond them.
float eased(Ease ease, float t);
