#include "game/track/pickups/SkillPickup.h"
#include "engine/scene/Description.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/SkillCamera.h"
#include "game/runner/figure/WingControl.h"

void SkillPickup::showCloseUp(bool isWeapon, int slot) {
    Player& hero = *Player::self;
    if (hero.wingControl->CheckWingType(WING_RUSH))
        hero.wingControl->CloseWingEffect();
    hero.skillCameraObj = GameControl::lay("SkillCamera", thing().worldPosition(), thing().worldTurn());
    SkillCamera& closeUp = *hero.skillCameraObj->component<SkillCamera>();
    closeUp.SetSkillEvent(animationId, {this, &SkillPickup::ReleaseSkill}, isWeapon, slot);
    closeUp.enemySquare = enemySquare;
    closeUp.node().setActive(true);
}

void SkillPickup::releaseAtOnce() {
    if (!Player::self->wingControl->CheckWingType(WING_RUSH))
        ReleaseSkill();
}

void SkillPickup::describe(Description<SkillPickup>& d) { d.plain(); }
