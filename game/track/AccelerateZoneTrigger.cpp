/*
 * Speeds up whoever enters the plate: the thief through his chaseAccelerate, the hero through his
 * playerAccelerate, both with the same three values. Only the hero's speed-up plays the sound. On
 * leaving, the SpeedUp lock on the hero's lanes is released.
 */
#include "game/track/AccelerateZoneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/AudioManager.h"
#include "game/basics/Constants.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAccelerate.h"
#include "game/runner/company/Chase.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"

void AccelerateZoneTrigger::volumeEntered(Volume& other) {
    Player& hero = *Player::self;
    // A thief in mid-jump gets no speed-up, just like a jumping hero.
    if (other.node().tag == Constants::TAG_CHAST && !hero.chase->doingJump)
        hero.chase->chaseAccelerate.SetAttribute(maxSpeedMutiple, accelerate, duration);
    // The tag is tested first, so the hero's state matters only when it is he who entered.
    if (other.node().tag != Constants::TAG_PLAYERCOLLIDER || hero.doingJump || ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED)
        || hero.wingControl->CheckWingType(WING_RUSH))
        return;
    hero.playerAccelerate->SetAttribute(maxSpeedMutiple, accelerate, duration);
    AudioManager::PlayOnce(sound);
}
void AccelerateZoneTrigger::volumeLeft(Volume&) { Player::self->laneLocks.release(LaneLock::SpeedUp); }

void AccelerateZoneTrigger::describe(Description<AccelerateZoneTrigger>& d) { FIELDS(d, maxSpeedMutiple, accelerate, duration, sound); }
