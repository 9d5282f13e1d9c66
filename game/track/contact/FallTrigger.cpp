#include "game/track/contact/FallTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Hero.h"

void FallTrigger::volumeEntered(Volume&) {
    if (!heroStepsOver())
        Hero::self->Dead(false);
}
void FallTrigger::describe(Description<FallTrigger>& d) { d.plain(); }
