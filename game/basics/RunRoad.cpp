#include "game/basics/RunRoad.h"

Ref<RunRoad> RunRoad::self;

void RunRoad::advance(Node& thing, float way) {
    const Vec3 step = self ? self->alongRoad(thing.worldPosition(), way) : thing.ahead() * way;
    thing.moveToWorld(thing.worldPosition() + step);
    if (self && way != 0)
        thing.turnTo(Turn::towards(step));
}
