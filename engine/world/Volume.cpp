/*
 * Keeps for each volume in play its shape in the world and its centre of the step before. A volume
 * registers with the World when enabled and leaves it when disabled; in between the World calls
 * refresh once per fixed step. Each kind of trigger only supplies shapeAt, which turns its sizes
 * and the node's placement into a rounded box.
 */
#include "engine/world/Volume.h"
#include "engine/scene/Description.h"
#include "engine/world/World.h"
#include <cmath>

void Volume::enabled() {
    place = node().placement();
    // Shape and former centre must stand before add; equal centres mean that a new volume has no
    // way behind it.
    now = shapeAt(place);
    before = now.centre;
    World::current().add(*this);
}
void Volume::disabled() {
    // World's destructor clears this pointer, so a volume that outlives it has nothing to leave.
    if (world)
        world->remove(*this);
}

void Volume::refresh() {
    // Comes before the early return, or a mover that has stopped would keep its last way for ever.
    before = now.centre;
    const Placement& current = node().placement();
    if (current.at == place.at && current.x == place.x && current.y == place.y && current.z == place.z)
        return;
    place = current;
    now = shapeAt(place);
}

Vec3 Volume::Shape::extent() const {
    if (!turned)
        return half + Vec3{radius, radius, radius};
    Vec3 sum{radius, radius, radius};
    const float sizes[] = {half.x, half.y, half.z};
    // Each axis adds its share to the world's axes, so a turned box gets the upright box around
    // it.
    for (int i = 0; i < 3; ++i)
        sum = sum + Vec3{std::abs(axes[i].x), std::abs(axes[i].y), std::abs(axes[i].z)} * sizes[i];
    return sum;
}

// A box turned by quarter turns is an upright box with its sizes exchanged.
Volume::Shape BoxTrigger::shapeAt(const Placement& place) const {
    constexpr float STRAIGHT = 0.9999f;
    Shape shape{place.point(centre),
                {normalised(place.x), normalised(place.y), normalised(place.z)},
                size * Vec3{length(place.x), length(place.y), length(place.z)} * 0.5f,
                0,
                true};
    auto straight = [](Vec3 axis) { return max(std::abs(axis.x), max(std::abs(axis.y), std::abs(axis.z))) > STRAIGHT; };
    if (straight(shape.axes[0]) && straight(shape.axes[1]) && straight(shape.axes[2])) {
        // With half sizes 1, 2, 3 and a quarter turn about y this gives 3, 2, 1, which spares the
        // second test that turned shapes need.
        const Vec3 extent = shape.extent();
        shape = {shape.centre, {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}, extent, 0, false};
    }
    return shape;
}
// A ball stays a ball under uneven scale, so the largest one counts.
static float largest(const Placement& place) { return max(length(place.x), max(length(place.y), length(place.z))); }

Volume::Shape SphereTrigger::shapeAt(const Placement& place) const {
    return {place.point(centre), {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}, {}, radius * largest(place), false};
}
Volume::Shape CapsuleTrigger::shapeAt(const Placement& place) const {
    const float scale = length(place.y);
    // The half size is only the straight part between the round ends: height 6 and radius 1 give
    // 2, and a height of up to twice the radius leaves a ball.
    return {place.point(centre), {{1, 0, 0}, {0, 1, 0}, {0, 0, 1}}, {0, max(height / 2 - radius, 0.0f) * scale, 0}, radius * scale, false};
}

void Volume::describe(Description<Volume>& d) { FIELDS(d, centre, solid, mover, body); }
void BoxTrigger::describe(Description<BoxTrigger>& d) { FIELDS(d, size); }
void SphereTrigger::describe(Description<SphereTrigger>& d) { FIELDS(d, radius); }
void CapsuleTrigger::describe(Description<CapsuleTrigger>& d) { FIELDS(d, radius, height); }
