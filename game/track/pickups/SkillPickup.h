#pragma once
#include "game/track/pickups/Pickup.h"

class CloseUpScene;

// The base of pickups that set a hero's skill off: at once, or at the end of a close-up.
class SkillPickup : public Pickup {
public:
    int animationId = -1;           // the close-up's clip; below 0: none. Set by the code that lays the pickup
    Ref<CloseUpScene> enemySquare;  // enemies that appear during the close-up. Set by the same code
    virtual void ReleaseSkill() = 0;
    static void describe(Description<SkillPickup>& d);

protected:
    void showCloseUp(bool isWeapon, int slot);  // of the hero's first or second skill: 0, 1
    void releaseAtOnce();                       // not in a rush
};
