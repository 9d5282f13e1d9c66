#include "game/runner/items/PickupFlight.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/runner/Player.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include <cmath>

static constexpr float BREAST = Scale::COIN_CENTRE;  // pickups come to this height, or they would vanish in the road
static constexpr float BESIDE_ROAD = 40;             // from the middle: what lies farther away isn't on his road
static constexpr float PACE = 60;                    // shares of the way covered in a second, growing from 0 to this

PickupPull PickupPull::anyway() {
    const Player& hero = *Player::self;
    const WingControl& wing = *hero.wingControl;
    if (wing.CheckWingType(WING_RUSH))
        return {0, wing.rushDistance, wing.rushHeight, wing.rushSpeed / hero.m_moveSpeed};
    return {0, 0, BREAST, 1};
}
PickupPull PickupPull::now(SideFloatValue magnetRange, bool ignoreMagnet) {
    const WingControl& wing = *Player::self->wingControl;
    PickupPull pull = anyway();
    if (wing.CheckWingType(WING_RUSH))
        return pull;
    const bool magnet = !ignoreMagnet && (wing.CheckWingType(WING_MAGNET) || ItemsFactory::factory->CheckAItemUsed(ITEM_MAGNET));
    pull.nearest = magnet ? magnetRange.min : 1;
    pull.farthest = magnet ? magnetRange.max : 0;
    return pull;
}

bool PickupPull::reaches(Point place) const {
    const Player& hero = *Player::self;
    const float ahead = float(place.z - hero.node().worldPosition().z);
    return nearest <= ahead && ahead <= farthest && std::abs(hero.besideRoad(place)) < BESIDE_ROAD;
}

void PickupThrow::describe(Description<PickupThrow>& d) { FIELDS(d, shiftOffset, distanceOffset, heightOffset, time); }

void PickupFlight::lie(Point place) {
    *this = {};
    at = place;
}
void PickupFlight::throwOut(Point from, const PickupThrow& throwing) {
    *this = {};
    state = Thrown;
    wasThrown = true;
    at = start = from;
    solve(throwing);
    shift = Random::current().range(-arc.shiftOffset, arc.shiftOffset);
}
void PickupFlight::solve(const PickupThrow& throwing) {
    arc = throwing;
    startSpeed = arc.heightOffset * 4 / arc.time;
    gravity = startSpeed * -2 / arc.time;
}

void PickupFlight::pull(const PickupPull& by) {
    if (state == Lying)
        come(by.height, by.speed);
}
void PickupFlight::come(float toHeight, float atSpeed) {
    fromHero = at - Player::self->node().worldPosition();
    state = Coming;
    time = 0;
    height = toHeight;
    speed = atSpeed;
}

void PickupFlight::step(float dt) {
    if (state == Lying)
        return;
    const Player& hero = *Player::self;
    const Placement& axes = hero.node().placement();
    time += dt * speed;
    if (state == Thrown) {
        at = start + (axes.x * MoveShift() + axes.y * MoveHeight() - axes.z * MoveDistance());
        if (time >= arc.time)
            come(BREAST, 1);
        return;
    }
    const Vec3 goal = axes.y * height, passed = axes.z * (hero.curSpeed * dt / Stage::FIXED_STEP);
    fromHero = goal + (fromHero - passed - goal) * std::pow(max(1 - time, 0.0f), PACE * dt);
}
Point PickupFlight::place() const { return state == Coming ? Player::self->node().worldPosition() + fromHero : at; }
