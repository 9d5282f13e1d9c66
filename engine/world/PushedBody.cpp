/*
 * Moves a body by its own velocity each fixed step, using up the collected push, and lets a
 * downward ray to solids stop or bounce it.
 */
#include "engine/world/PushedBody.h"
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/world/World.h"

static constexpr float STILL = 4;  // slower than this it doesn't bounce again

void PushedBody::fixedStep(float dt) {
    // The floor of 0 keeps a long step from turning the velocity round.
    velocity = (velocity + (pushed - Vec3{0, gravity, 0}) * dt) * max(1 - damping * dt, 0.0f);
    pushed = {};
    Vec3 step = velocity * dt;
    RayHit ground;
    const Point at = node().worldPosition();
    // The ray reaches the radius plus this step's fall: with radius 2 and a fall of 5 it is 7
    // long, and ground found at 3 shortens the fall to 1, leaving the body 2 above it.
    if (step.y < 0 && World::current().ray(at, {0, -1, 0}, radius - step.y, Layers::meeting(node().layer()), ground, true)) {
        step.y = radius - ground.distance;
        velocity.y = velocity.y < -STILL ? -velocity.y * bounce : 0;
    }
    node().moveToWorld(at + step);
}

void PushedBody::describe(Description<PushedBody>& d) { FIELDS(d, damping, gravity, radius, bounce); }
