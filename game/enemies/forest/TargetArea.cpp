#include "game/enemies/forest/TargetArea.h"
#include "engine/base/Random.h"
#include "engine/world/Volume.h"
#include "game/runner/Player.h"

TargetArea::TargetArea() : TargetArea(*Player::self->bossTarget) {}

TargetArea::TargetArea(const Node& target) {
    const BoxTrigger& box = *target.component<BoxTrigger>();
    centre = target.worldPosition() + box.centre;
    half = box.size * 0.5f;
}

Point TargetArea::randomPoint() const {
    Random& random = Random::current();
    return centre + Vec3{random.range(-half.x, half.x), random.range(-half.y, half.y), random.range(-half.z, half.z)};
}
