/*
 * Moves a walking body in two stages: sideways, where pushOut() shifts the feet out of solids,
 * then vertically, where findGround() sets them on what lies below. Both change a local point, and
 * the node itself moves once, at the end. While switched off, the body passes through everything
 * and move() leaves it ungrounded.
 */
#include "engine/world/CharacterController.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/world/World.h"
#include <cmath>

static constexpr float STEEPEST = 0.5f;  // normal's y: 60 degrees; what is steeper is a wall
static constexpr float SKIN = 0.05f;     // ground this far below still carries

void CharacterController::move(Vec3 motion) {
    const Vec3 toFeet = centre - Vec3{0, height / 2, 0};
    const Point start = node().worldPosition();
    Point feet = start + toFeet + Vec3{motion.x, 0, motion.z};
    if (on())
        pushOut(feet);
    feet.y += motion.y;
    // While rising, the ray would find the floor just left and pull the feet back down to it.
    onGround = on() && motion.y <= 0 && findGround(feet, -motion.y);
    node().moveToWorld(feet + -toFeet);
}

// Out of every solid that is too high to step on, along the shortest way sideways.
void CharacterController::pushOut(Point& feet) const {
    // The tested box begins stepHeight above the feet, so lower obstacles don't push. It keeps
    // some height even if the step is as high as the body.
    const float free = max(height - stepHeight, 0.1f);
    const Vec3 half{radius, free / 2, radius};
    const Point middle = feet + Vec3{0, stepHeight + free / 2, 0};
    World::current().eachSolid(middle, half, Layers::meeting(node().layer()), [&](const Volume& solid) {
        if (&solid == this || solid.shape().turned)  // slopes are walked on
            return;
        const Vec3 between = feet - solid.shape().centre, reach = solid.shape().extent() + half;
        const float x = reach.x - std::abs(between.x), z = reach.z - std::abs(between.z);
        if (x <= 0 || z <= 0)
            return;
        // x and z are the overlaps: with 0.2 and 1, the feet move 0.2 along x.
        if (x < z)
            feet.x += between.x < 0 ? -x : x;
        else
            feet.z += between.z < 0 ? -z : z;
    });
}

bool CharacterController::findGround(Point& feet, float fallen) {
    RayHit hit;
    // The feet have already fallen, so the ray starts a step above their old height and can't miss
    // a floor passed in between. A fall of 2 with a step of 3 starts it 5 higher.
    const float above = stepHeight + fallen;
    if (!World::current().ray(feet + Vec3{0, above, 0}, {0, -1, 0}, above + SKIN, Layers::meeting(node().layer()), hit, true))
        return false;
    if (hit.normal.y < STEEPEST)
        return false;
    feet.y = hit.point.y;
    return true;
}

void CharacterController::describe(Description<CharacterController>& d) { FIELDS(d, stepHeight); }
