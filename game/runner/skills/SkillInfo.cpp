#include "game/runner/skills/SkillInfo.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerModel.h"
#include "game/runner/PlayerView.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"

void SkillInfo::StartChangeEffect(bool isFollowMan) const {
    if (!isFollowMan)
        return ItemsFactory::factory->StartChangeItemEffect(playerHeight, multiple, lookPointLocalPosition);
    if (ScreenShake::self)
        ScreenShake::self->StartUpDownEffect();
    Hero::self->followMan->node().setLocalScale(multiple);
    Hero::self->followMan->modelControl->PlaySkill();
}

bool SkillInfo::OnStart(float seconds, bool isFollowMan) {
    duration = seconds;
    Player& hero = *Player::self;
    const bool changes = ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, duration);
    if (!isFollowMan && ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED))
        hero.view->lead(*hero.figure, {shift, height, distance});
    if (changes)
        StartChangeEffect(isFollowMan);
    hero.playerSpeed = hero.stopRunInBossLevel ? 0 : playerSpeed;
    return changes;
}

void SkillInfo::describe(Description<SkillInfo>& d) {
    FIELDS(d, shift, height, distance, playerSpeed, playerHeight, multiple, lookPointLocalPosition);
}
