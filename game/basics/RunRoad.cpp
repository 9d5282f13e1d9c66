#include "game/basics/RunRoad.h"

Ref<RunRoad> RunRoad::self;

Vec3 RunRoad::wayOn(Point from, Vec3 direction, float ahead) { return self ? self->alongRoad(from, ahead) : direction * ahead; }

void RunRoad::advance(Node& thing, float way) {
    const Point place = thing.worldPosition(), from = self ? self->onHisBranch(place) : place;  // it may have passed the fork before he has chosen
    const Vec3 step = wayOn(from, thing.ahead(), way);
    thing.moveToWorld(from + step);
    if (self && way != 0)
        thing.turnTo(Turn::towards(step));
}
