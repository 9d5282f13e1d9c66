#include "game/track/pickups/HeartTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/PlayerBloodManager.h"

void HeartTrigger::taken() {
    if (const Ref<PlayerBloodManager> heal = Hero::self->node().componentBelow<PlayerBloodManager>())
        heal->OnStart();
}
void HeartTrigger::describe(Description<HeartTrigger>& d) { d.plain(); }
