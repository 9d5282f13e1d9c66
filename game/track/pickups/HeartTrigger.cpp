#include "game/track/pickups/HeartTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Hero.h"
#include "game/run/hero/PlayerBloodManager.h"

void HeartTrigger::taken() {
    if (const Ref<PlayerBloodManager> heal = Hero::self->node().componentBelow<PlayerBloodManager>())
        heal->OnStart();
}
void HeartTrigger::describe(Description<HeartTrigger>& d) { d.plain(); }
