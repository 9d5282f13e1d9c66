#include "game/run/SkillLocked.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"

void SkillLocked::enabled() {
    if (!Player::self)  // in a battle there is no runner to follow
        return switchOn(false);
    distance = dot(hero().node().ahead(), node().worldPosition() - hero().node().worldPosition());
}

void SkillLocked::fixedStep(float) {
    const Placement& runs = hero().node().placement();
    Point place = runs.at + runs.z * distance + runs.x * -hero().naviShift;
    if (heightLocked && hero().autoNavigation)
        place = place + runs.y * -hero().naviJumpHeight;  // A spline may climb.
    else if (heightLocked)
        place.y = hero().skill_y;
    node().moveToWorld(place);
}

void SkillLocked::describe(Description<SkillLocked>& d) { FIELDS(d, heightLocked); }
