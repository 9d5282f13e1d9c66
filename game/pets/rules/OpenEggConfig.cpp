#include "game/pets/rules/OpenEggConfig.h"
#include "engine/scene/Description.h"

void OpenEggConfig::describe(Description<OpenEggConfig>& d) {
    d.field("roleEggPrice", &OpenEggConfig::roleEggPrice).field("roleEggItems", &OpenEggConfig::roleEggItems)
        .field("petEggPrice", &OpenEggConfig::petEggPrice).field("petEggItems", &OpenEggConfig::petEggItems)
        .field("evolveEggPrice", &OpenEggConfig::evolveEggPrice).field("evolveEggItems", &OpenEggConfig::evolveEggItems)
        .field("weaponEggPrice", &OpenEggConfig::weaponEggPrice).field("weaponEggItems", &OpenEggConfig::weaponEggItems);
}
void EggRewardPack::describe(Description<EggRewardPack>& d) {
    d.field("id", &EggRewardPack::id).field("itemId", &EggRewardPack::itemId).field("content", &EggRewardPack::content);
}
