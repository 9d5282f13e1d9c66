/*
 * Swaps lid and warning, and kills on entry while the pit is open.
 */
#include "game/track/contact/FallTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"

void FallTrigger::cover(bool on) {
    // Without a lid the pit can't be closed, and the warning is left as it is.
    if (!lid)
        return;
    lid->setActive(on);
    warning->setActive(!on);
}
void FallTrigger::frameStep(float) {
    // Nothing here takes the lid off when safeTime runs out: it stays until the next enabled().
    if (Hero::self->safeTime > 0)
        cover(true);
}
void FallTrigger::volumeEntered(Volume&) {
    if (!isCovered() && !heroStepsOver())
        Hero::self->Dead(false);
}
void FallTrigger::describe(Description<FallTrigger>& d) { FIELDS(d, lid, warning); }
