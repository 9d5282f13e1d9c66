#include "game/track/pickups/MissItem.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerAttribute.h"

void MissItem::frameStep(float) {
    if (!GameConfig::IsMissPlayer(node().worldPosition()))
        return;
    Hero::self->attribute->AddLostEnemy(1);
    node().setActive(false);
}
void MissItem::describe(Description<MissItem>& d) { d.plain(); }
