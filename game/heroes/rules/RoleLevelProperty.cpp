#include "game/heroes/rules/RoleLevelProperty.h"
#include "engine/scene/Description.h"

void RoleLevelProperty::describe(Description<RoleLevelProperty>& d) {
    using R = RoleLevelProperty;
    d.field("itemId", &R::itemId).field("level", &R::level).field("attackLevel", &R::attackLevel).field("defenseLevel", &R::defenseLevel)
        .field("lifeLevel", &R::lifeLevel).field("attack", &R::attack).field("defense", &R::defense).field("life", &R::life)
        .field("mpValue", &R::mpValue).field("coinAddRate", &R::coinAddRate).field("scoreAddRate", &R::scoreAddRate)
        .field("payConfigId", &R::payConfigId).field("skillLevel", &R::skillLevel).field("skillRate", &R::skillRate)
        .field("powerLevel", &R::powerLevel).field("additionLevel", &R::additionLevel).field("TouchAttack", &R::TouchAttack);
}
