/*
 * Applies a pickup that changes the hero's shape: moves the camera's targets if there is a camera,
 * starts the item and sets the running speed.
 */
#include "game/track/ChangeItemTrigger.h"
#include "game/run/Player.h"
#include "game/run/smoothfollow.h"
#include "game/track/ItemsFactory.h"
#include "engine/scene/Description.h"

void ChangeItemTrigger::taken() {
    if (smoothfollow::self) {
        smoothfollow::self->targetShift = shift;
        smoothfollow::self->targetHeight = height;
        smoothfollow::self->targetDistance = distance;
    }
    // The effect starts only if the item was accepted. The camera and the speed are set in either
    // case.
    if (ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, duration))
        ItemsFactory::factory->StartChangeItemEffect(playerHeight, multiple, lookPointLocalPosition);
    Player& hero = *Player::self;
    // On a boss level where he has to stand still, the pickup must not set him running.
    hero.playerSpeed = hero.stopRunInBossLevel ? 0 : playerSpeed;
}
void ChangeItemTrigger::describe(Description<ChangeItemTrigger>& d) {
    using T = ChangeItemTrigger;
    d.field("shift", &T::shift).field("height", &T::height).field("distance", &T::distance).field("duration", &T::duration)
        .field("playerSpeed", &T::playerSpeed).field("playerHeight", &T::playerHeight).field("multiple", &T::multiple)
        .field("lookPointLocalPosition", &T::lookPointLocalPosition);
}
