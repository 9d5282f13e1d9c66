/*
 * Draws a skill button from its ownership and cool-down, and counts the cool-down in frameStep.
 * SetData stores the fields first and calls setOwned last, since that redraws from them.
 */
#include "game/battle_screens/ArenaSkillVO.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Sprite.h"
#include "game/facade/DataController.h"

void ArenaSkillVO::SetData(const std::string& skillIcon, float cdtime, bool isCDing, int id, bool isWeapon, int times, float between) {
    spSkillIcon->setPicture(skillIcon, DataController::GetAtlasByName(skillIcon));
    fCDTime = cdtime;
    bIsCDing = isCDing;
    nSkillID = id;
    nPlayTimes = times;
    fTimeBetween = between;
    setOwned(isWeapon);
}

void ArenaSkillVO::setOwned(bool owned) {
    isHasWeapon = owned;
    showState();
}

void ArenaSkillVO::frameStep(float dt) {
    if (!bIsCDing)
        return;
    fTimeBetween -= dt;
    bIsCDing = fTimeBetween > 0;
    showState();
}

void ArenaSkillVO::showState() {
    // The fill is the share still to wait: 3 of 12 seconds left gives 0.25. When ready it is 0
    // without dividing, so a cool-down of 0 does no harm there.
    spCDIcon->fill = bIsCDing ? fTimeBetween / fCDTime : 0;
    glow->setActive(isHasWeapon && !bIsCDing);
    lock->setActive(!isHasWeapon);
}

void ArenaSkillVO::describe(Description<ArenaSkillVO>& d) { CHILDREN(d, spCDIcon, spSkillIcon, glow, lock); }
