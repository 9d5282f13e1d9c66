#include "engine/base/Vec.h"
#include <cmath>

static constexpr float RADIANS = 0.017453292519943295f;

float length(Vec3 v) { return std::sqrt(dot(v, v)); }
Vec3 normalised(Vec3 v) {
    const float size = length(v);
    return size > 0 ? v * (1 / size) : v;
}

Turn Turn::about(Vec3 axis, float degrees) {
    const float half = degrees * RADIANS / 2, s = std::sin(half);
    axis = normalised(axis);
    return {axis.x * s, axis.y * s, axis.z * s, std::cos(half)};
}
Turn Turn::degrees(Vec3 angles) { return about({0, 1, 0}, angles.y) * about({1, 0, 0}, angles.x) * about({0, 0, 1}, angles.z); }

// The turn whose axes are these three, by the largest of its four parts.
static Turn turnOfAxes(Vec3 x, Vec3 y, Vec3 z) {
    const float trace = x.x + y.y + z.z;
    if (trace > 0) {
        const float s = std::sqrt(trace + 1) * 2;
        return {(y.z - z.y) / s, (z.x - x.z) / s, (x.y - y.x) / s, s / 4};
    }
    if (x.x > y.y && x.x > z.z) {
        const float s = std::sqrt(1 + x.x - y.y - z.z) * 2;
        return {s / 4, (y.x + x.y) / s, (z.x + x.z) / s, (y.z - z.y) / s};
    }
    if (y.y > z.z) {
        const float s = std::sqrt(1 + y.y - x.x - z.z) * 2;
        return {(y.x + x.y) / s, s / 4, (z.y + y.z) / s, (z.x - x.z) / s};
    }
    const float s = std::sqrt(1 + z.z - x.x - y.y) * 2;
    return {(z.x + x.z) / s, (z.y + y.z) / s, s / 4, (x.y - y.x) / s};
}
Turn Turn::towards(Vec3 ahead, Vec3 up) {
    const Vec3 z = normalised(ahead);
    Vec3 x = normalised(cross(up, z));
    if (x == Vec3{})
        x = std::abs(z.y) > 0.5f ? Vec3{1, 0, 0} : normalised(cross({0, 1, 0}, z));
    return z == Vec3{} ? Turn{} : turnOfAxes(x, cross(z, x), z);
}

static float positive(float degrees) { return degrees < -1e-4f ? degrees + 360 : max(degrees, 0.0f); }
Vec3 Turn::degrees() const {
    const Vec3 ahead = *this * Vec3{0, 0, 1}, up = *this * Vec3{0, 1, 0}, right = *this * Vec3{1, 0, 0};
    const float pitch = std::atan2(-ahead.y, std::hypot(ahead.x, ahead.z));
    float yaw, roll;
    if (std::abs(ahead.y) < 0.99999f) {
        yaw = std::atan2(ahead.x, ahead.z);
        roll = std::atan2(right.y, up.y);
    } else {  // looking straight up or down: all turning counts as yaw
        yaw = std::atan2(-right.z, right.x);
        roll = 0;
    }
    return {positive(pitch / RADIANS), positive(yaw / RADIANS), positive(roll / RADIANS)};
}
Turn mix(Turn a, Turn b, float t) {
    const float cosine = a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w, k = cosine < 0 ? -t : t;
    const Turn sum{a.x * (1 - t) + b.x * k, a.y * (1 - t) + b.y * k, a.z * (1 - t) + b.z * k, a.w * (1 - t) + b.w * k};
    const float size = std::sqrt(sum.x * sum.x + sum.y * sum.y + sum.z * sum.z + sum.w * sum.w);
    return size > 0 ? Turn{sum.x / size, sum.y / size, sum.z / size, sum.w / size} : a;
}

Placement Placement::of(Point at, Turn turn, Vec3 scale) {
    return {turn * Vec3{scale.x, 0, 0}, turn * Vec3{0, scale.y, 0}, turn * Vec3{0, 0, scale.z}, at};
}
Vec3 Placement::toLocalDirection(Vec3 v) const {
    const float volume = dot(x, cross(y, z));
    if (volume == 0)
        return {};
    return Vec3{dot(v, cross(y, z)), dot(v, cross(z, x)), dot(v, cross(x, y))} * (1 / volume);
}
Placement operator*(const Placement& outer, const Placement& inner) {
    const Point& at = inner.at;  // multiplied in double: a piece may lie far from its parent
    return {outer.direction(inner.x),
            outer.direction(inner.y),
            outer.direction(inner.z),
            {outer.at.x + outer.x.x * at.x + outer.y.x * at.y + outer.z.x * at.z, outer.at.y + outer.x.y * at.x + outer.y.y * at.y + outer.z.y * at.z,
             outer.at.z + outer.x.z * at.x + outer.y.z * at.y + outer.z.z * at.z}};
}
