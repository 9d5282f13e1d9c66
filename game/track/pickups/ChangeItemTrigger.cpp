#include "game/track/pickups/ChangeItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/skills/SkillInfo.h"

void ChangeItemTrigger::taken() {
    SkillInfo giant{.shift = shift,
                    .height = height,
                    .distance = distance,
                    .playerSpeed = playerSpeed,
                    .playerHeight = playerHeight,
                    .multiple = multiple,
                    .lookPointLocalPosition = lookPointLocalPosition};
    giant.OnStart(duration);
}

void ChangeItemTrigger::leave() { ObjectPool::self->addObject(*node().parent()); }

void ChangeItemTrigger::describe(Description<ChangeItemTrigger>& d) {
    FIELDS(d, shift, height, distance, duration, playerSpeed, playerHeight, multiple, lookPointLocalPosition);
}
