#include "game/runner/fight/RunBoss.h"
#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/scene/Description.h"
#include "engine/sound/AudioSource.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/items/ItemsFactory.h"

// A boss fills the picture: it must not stay pale under fast blows.
static constexpr float FLASH_TIME = 0.1f, FLASH_STRENGTH = 0.85f;

void RunBoss::playMusic() {
    Player& hero = *Player::self;
    if (!hero.bossSong || hero.backgroundSound == hero.bossSong)
        return;
    if (hero.backgroundSound) {
        hero.backgroundSound->stop();
        hero.bossSong->setVolume(hero.backgroundSound->volume());
    }
    hero.backgroundSound = hero.bossSong;
}

void RunBoss::keepInView() const { Hero::self->view->leadBelow(*this, cameraOffset); }
void RunBoss::leaveView() const { Hero::self->view->giveBack(*this); }

ClipPlayer& RunBoss::cameraClips() { return *smoothfollow::self->startCamera->node().component<ClipPlayer>(); }

void RunBoss::playEntrance() const { cameraClips().restart(entranceView); }

// A giant would fill its close pictures, and the super skill has its own: the clip would turn the camera away from the hero.
void RunBoss::holdEntrance(bool paused) const {
    if (ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED) || Hero::self->superSkillStatus > 0)
        stopEntrance();
    else if (cameraClips().isPlaying(entranceView))
        cameraClips().current()->speed = paused ? 0 : 1;
}

void RunBoss::stopEntrance() const {
    if (!cameraClips().isPlaying(entranceView))
        return;
    cameraClips().restart(entranceView, 0);  // its first pose is the usual one
    cameraClips().stop();
}

void RunBoss::frameStep(float dt) {
    if (flash == 0 || !figure)
        return;
    flash = max(flash - dt / FLASH_TIME, 0.0f);
    figure->flash = {1, 1, 1, flash * FLASH_STRENGTH};
}

void RunBoss::describe(Description<RunBoss>& d) { FIELDS(d, slowSpeed, figure, cameraOffset, entranceView); }
