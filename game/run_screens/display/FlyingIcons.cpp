/*
 * Flies icons from the hero to a node of the display along a curve, using a fixed pool of sprites
 * in turn. send() fills a slot, animationStep() advances the busy ones, and land() frees a slot
 * and calls back. A slot is busy exactly while its target is set, so a target must outlive its
 * flight or be dropped through clear().
 */
#include "game/run_screens/display/FlyingIcons.h"
#include "engine/base/Ease.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Sprite.h"

static constexpr float FLIGHT = 0.55f;   // seconds
static constexpr float POP = 0.3f;       // the first part of the flight, in which the icon grows
static constexpr Vec2 FROM{0, -60};      // where the hero's head is
static constexpr Vec2 SWERVE{330, -40};  // the curve's control point: past the roadside, so that the icon hides nothing ahead

void FlyingIcons::created() {
    for (const Node& icon : node().children())
        flights.push_back({icon.component<Sprite>()});
}

void FlyingIcons::send(std::string_view picture, float size, Node& to, const CallBack_Void& arrived) {
    Flight& flight = flights.at(next++ % flights.size());
    // Landing early still calls back, so whoever waits for that icon isn't left waiting.
    if (flight.to)
        land(flight);
    flight = {flight.sprite, &to, arrived};
    flight.sprite->setPicture(picture);
    flight.sprite->size = {size, 0};
    flight.sprite->node().setActive(true);
    place(flight);
}
void FlyingIcons::clear() {
    for (Flight& flight : flights) {
        // Emptied first, because land() would call it.
        flight.arrived = nullptr;
        land(flight);
    }
}

void FlyingIcons::animationStep(float dt) {
    for (Flight& flight : flights) {
        if (!flight.to)
            continue;
        flight.done += dt / FLIGHT;
        flight.done < 1 ? place(flight) : land(flight);
    }
}
void FlyingIcons::place(const Flight& flight) {
    // Worked out anew in every frame, so the icon follows a target that moves. The curve bends to
    // the side on which the target lies.
    const Vec2 end = Canvas::current().fromWorld(flight.to->worldPosition()), by{end.x > 0 ? SWERVE.x : -SWERVE.x, SWERVE.y};
    const float t = eased(Ease::InOutSine, flight.done), s = 1 - t;
    // A quadratic curve. Halfway to a target at (200, 300) the weights are 1/4, 1/2 and 1/4, which
    // puts the icon at (215, 40).
    const Vec2 at = FROM * (s * s) + by * (2 * s * t) + end * (t * t);
    flight.sprite->node().setLocalPosition({at.x, at.y, 0});
    flight.sprite->node().setLocalScale(eased(Ease::OutBack, min(flight.done / POP, 1.0f)));
}
void FlyingIcons::land(Flight& flight) {
    flight.to = nullptr;
    flight.sprite->node().setActive(false);
    // The slot is free and its callback taken out before the call, so the callback may send
    // another icon.
    std::exchange(flight.arrived, nullptr)();
}

void FlyingIcons::describe(Description<FlyingIcons>& d) { d.plain(); }
