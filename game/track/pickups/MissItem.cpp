#include "game/track/pickups/MissItem.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/run/hero/Hero.h"
#include "game/run/hero/PlayerAttribute.h"

void MissItem::frameStep(float) {
    if (!GameConfig::IsMissPlayer(node().worldPosition()))
        return;
    Hero::self->attribute->AddLostEnemy(1);
    node().setActive(false);
}
void MissItem::describe(Description<MissItem>& d) { d.plain(); }
