#include "game/run_screens/display/BossCues.h"
#include "engine/scene/Description.h"
#include "game/facade/NimUIInterface.h"
#include "game/run_screens/display/Shout.h"

void BossCues::created() { NimUIInterface::instance->setReadyTime(ready->seconds); }

// A super skill hides the display, and no boss is left after it.
void BossCues::disabled() { ready->hide(); }

void BossCues::frameStep(float) {
    NimUIInterface& screens = *NimUIInterface::instance;
    danger->setActive(screens.getWarning());
    if (!screens.getReadyAttack())
        return;
    screens.setReadyAttack(false);
    ready->show();
}

void BossCues::describe(Description<BossCues>& d) { CHILDREN(d, danger, ready); }
