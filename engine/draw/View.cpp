#include "engine/draw/View.h"
#include <cmath>

Vec3 View::toPixel(Point place) const {
    const Vec3 at = place - eye;
    const float depth = dot(ahead, at), w = flat ? 1 : std::fabs(depth) < 1e-6f ? 1e-6f : depth;
    const Vec2 part{dot(right, at) / (spread.x * w) + shift.x, dot(up, at) / (spread.y * w) + shift.y};
    return {mix(pixels.low.x, pixels.high.x, part.x / 2 + 0.5f), mix(pixels.low.y, pixels.high.y, part.y / 2 + 0.5f), depth};
}
View::Ray View::through(Vec2 pixel) const {
    const Vec2 size = pixels.size();
    const float x = ((pixel.x - pixels.low.x) / size.x * 2 - 1 - shift.x) * spread.x;
    const float y = ((pixel.y - pixels.low.y) / size.y * 2 - 1 - shift.y) * spread.y;
    if (flat)
        return {eye + right * x + up * y, ahead};
    return {eye, normalised(ahead + right * x + up * y)};
}
void View::clipRows(float (&m)[16]) const {
    const float range = farthest - nearest;
    const Vec3 x = right * (1 / spread.x), y = up * (1 / spread.y);
    const Vec3 z = ahead * (flat ? 2 / range : (farthest + nearest) / range);
    const float away = flat ? -(farthest + nearest) / range : -2 * farthest * nearest / range;
    if (flat) {
        const float rows[16] = {x.x, x.y, x.z, shift.x, y.x, y.y, y.z, shift.y, z.x, z.y, z.z, away, 0, 0, 0, 1};
        for (int i = 0; i < 16; ++i)
            m[i] = rows[i];
    } else {
        const Vec3 moved = x + ahead * shift.x, lifted = y + ahead * shift.y;
        const float rows[16] = {moved.x, moved.y, moved.z, 0, lifted.x, lifted.y, lifted.z, 0, z.x, z.y, z.z, away, ahead.x, ahead.y, ahead.z, 0};
        for (int i = 0; i < 16; ++i)
            m[i] = rows[i];
    }
}
void View::planes(Plane (&six)[6]) const {
    float m[16];
    clipRows(m);
    for (int i = 0; i < 6; ++i) {
        const float sign = i % 2 ? -1.0f : 1.0f;
        const float* row = m + i / 2 * 4;
        const Vec3 normal{m[12] + sign * row[0], m[13] + sign * row[1], m[14] + sign * row[2]};
        const float size = length(normal);
        six[i] = {normal * (1 / size), (m[15] + sign * row[3]) / size};
    }
}
