#pragma once
#include "engine/world/Volume.h"

// The body of a walking character. It is pushed out of solids, climbs small steps, follows slopes and knows whether it is on
// the ground. It also acts as an ordinary trigger volume.
class CharacterController : public CapsuleTrigger {
public:
    float stepHeight = 3;  // climbed without a jump; deeper ground is fallen to
    CharacterController() { mover = true; }

    void move(Vec3 motion);                               // in the world; call it in fixed steps
    bool grounded() const { return onGround; }            // by the last move
    void setGrounded(bool stands) { onGround = stands; }  // for whoever moves the node in its place
    static void describe(Description<CharacterController>& d);

private:
    void pushOut(Point& feet) const;
    bool findGround(Point& feet, float fallen);
    bool onGround = false;
};
