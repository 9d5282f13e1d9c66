#pragma once
#include "game/track/pickups/SkillPickup.h"

// The hero's next weapon, to try for this run: he holds it from now on, and its skill goes off. The best isn't found so.
class WeaponTrigger : public SkillPickup {
public:
    void ReleaseSkill() override;
    static void describe(Description<WeaponTrigger>& d);

protected:
    void taken() override;
};
