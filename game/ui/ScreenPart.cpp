#include "game/ui/ScreenPart.h"
#include "game/ui/animations/NimAnimation.h"

void showPart(Node& part, bool visible, bool force) {
    const Ref<NimAnimation> anima = part.component<NimAnimation>();
    if (!anima)
        return part.setActive(visible);
    const bool coming = anima->mStatus == AnimaStatus::SHOW || anima->mStatus == AnimaStatus::INTRO;
    if (visible && !coming)
        anima->startIntro();
    else if (!visible && coming)
        anima->startOutro();
    if (force)
        part.setActive(visible);
}
