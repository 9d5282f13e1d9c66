#include "game/abilities/SkillInfo.h"
#include "engine/scene/Description.h"
#include "game/run/Player.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/track/pickups/ItemsFactory.h"

bool SkillInfo::OnStart(float duration) const {
    if (smoothfollow::self)
        smoothfollow::self->SetTarget({shift, height, distance});
    const bool changes = ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, duration);
    if (changes)
        ItemsFactory::factory->StartChangeItemEffect(playerHeight, multiple, lookPointLocalPosition);
    Player& hero = *Player::self;
    hero.playerSpeed = hero.stopRunInBossLevel ? 0 : playerSpeed;
    return changes;
}

void SkillInfo::describe(Description<SkillInfo>& d) {
    FIELDS(d, shift, height, distance, playerSpeed, playerHeight, multiple, lookPointLocalPosition);
}
