#include "game/track/AccelerateZoneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/abilities/WingControl.h"
#include "game/run/AudioManager.h"
#include "game/run/Constants.h"
#include "game/run/hero/Player.h"
#include "game/run/hero/PlayerAccelerate.h"
#include "game/track/chase/Chase.h"
#include "game/track/pickups/ItemsFactory.h"

void AccelerateZoneTrigger::volumeEntered(Volume& other) {
    Player& hero = *Player::self;
    if (other.node().tag == Constants::TAG_CHAST && !hero.chase->doingJump)
        hero.chase->chaseAccelerate.SetAttribute(maxSpeedMutiple, accelerate, duration);
    if (other.node().tag != Constants::TAG_PLAYERCOLLIDER || hero.doingJump || ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED)
        || hero.wingControl->CheckWingType(WING_RUSH))
        return;
    hero.playerAccelerate->SetAttribute(maxSpeedMutiple, accelerate, duration);
    AudioManager::PlayOnce(sound);
}
void AccelerateZoneTrigger::volumeLeft(Volume&) { Player::self->laneLocks.release(LaneLock::SpeedUp); }

void AccelerateZoneTrigger::describe(Description<AccelerateZoneTrigger>& d) { FIELDS(d, maxSpeedMutiple, accelerate, duration, sound); }
