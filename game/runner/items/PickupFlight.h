#pragma once
#include "engine/base/Vec.h"
#include "game/basics/SideValue.h"

// What draws pickups to the hero at this moment: in a rush all that lies close ahead, with a magnet what
// lies within its range. Ask once for many.
struct PickupPull {
    float nearest = 1, farthest = 0;  // units ahead of him; nothing while the second is smaller
    float height = 0;                 // above his feet, where they reach him
    float speed = 1;
    bool reaches(float ahead) const { return nearest <= ahead && ahead <= farthest; }

    static PickupPull now(SideFloatValue magnetRange, bool ignoreMagnet = false);
    static PickupPull anyway();  // for what comes to him without a magnet, too
};

// The arc in which something leaves an enemy.
struct PickupThrow {
    float shiftOffset = 5;      // to either side, at most
    float distanceOffset = -5;  // below 0: ahead
    float heightOffset = 10;    // of its top
    float time = 0.5f;
    static void describe(Description<PickupThrow>& d);
};

// How a pickup moves: out of an enemy in an arc, and to the hero, faster and faster, within a second.
// Its owner steps it while the run goes on, and draws or puts it where place() says.
class PickupFlight {
public:
    void lie(Point place);
    void throwOut(Point from, const PickupThrow& throwing);  // in the end it comes to the hero by itself
    void pull(const PickupPull& by);                         // from now on; what was thrown takes no notice
    void step(float dt);

    Point place() const;  // while it comes it keeps its distance from him, wherever he is drawn
    // The terms of the throw at this moment: sideways, upwards and backwards from where it began.
    float MoveShift() const { return shift * thrownFor() / arc.time; }
    float MoveHeight() const { return startSpeed * thrownFor() + gravity * thrownFor() * thrownFor() / 2; }
    float MoveDistance() const { return arc.distanceOffset * thrownFor() / arc.time; }
    void solve(const PickupThrow& throwing);  // the start speed and gravity that give this arc
    bool lies() const { return state == Lying; }
    bool thrown() const { return state == Thrown || wasThrown; }

private:
    void come(float toHeight, float atSpeed);
    float thrownFor() const { return state == Thrown ? min(time, arc.time) : 0; }
    enum { Lying, Thrown, Coming } state = Lying;
    bool wasThrown = false;
    Point at;       // while it lies, and in its arc
    Vec3 fromHero;  // while it comes
    float time = 0, height = 0, speed = 1;
    Point start;  // of the arc
    float shift = 0, startSpeed = 0, gravity = 0;
    PickupThrow arc;
};
