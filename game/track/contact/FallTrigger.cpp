#include "game/track/contact/FallTrigger.h"
#include "engine/scene/Description.h"
#include "game/run/hero/Player.h"

void FallTrigger::volumeEntered(Volume&) {
    if (!heroStepsOver())
        Player::self->Dead(false);
}
void FallTrigger::describe(Description<FallTrigger>& d) { d.plain(); }
