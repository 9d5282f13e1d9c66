#pragma once

// How a change runs from its beginning to its end. "in" starts slowly, "out" arrives slowly;
// back goes a little beyond, elastic swings and bounce hops at the end. Passing rushes in,
// lingers half-way and rushes on: a banner that is to be read.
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
