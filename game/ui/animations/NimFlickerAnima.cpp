#include "game/ui/animations/NimFlickerAnima.h"
#include "engine/scene/Description.h"

void NimFlickerAnima::onAnimationEnd() {
    const bool in = mStatus == AnimaStatus::SHOW;
    if (in != startAtIntro) {  // one whole time is over
        if (++counted >= times) {
            counted = 0;
            return;
        }
    }
    if (in)
        startOutro();
    else
        startIntro(false);
}

void NimFlickerAnima::describe(Description<NimFlickerAnima>& d) { FIELDS(d, times, startAtIntro); }
