#include "game/older/levels/BasicLevelItemUI.h"
#include "engine/scene/Description.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/ui/animations/NimSlideAnima2.h"

static constexpr float OUTSIDE = 600;

void BasicLevelItemUI::BindLevel(int id) {
    levelId = id;
    anima = node().component<NimSlideAnima2>();
    Refresh();
}

bool BasicLevelItemUI::ShowAnima(bool show, float delay, bool slideToLeft, bool force) {
    if (!anima)
        return true;
    anima->timeToShow = delay;
    anima->timerToEnd = 0;
    const bool shown = anima->mStatus == AnimaStatus::SHOW || anima->mStatus == AnimaStatus::INTRO;
    if (!force && shown == show)
        return true;
    if (!show) {
        anima->startPos.x = slideToLeft ? -OUTSIDE : OUTSIDE;
        anima->reset();
        anima->startOutro();
        return true;
    }
    anima->startPos.x = force ? OUTSIDE : node().localPosition().x;
    anima->endPos.x = 0;
    anima->reset();
    anima->startIntro(false);
    return anima->startPos.x > 0;
}

void BasicLevelItemUI::describe(Description<BasicLevelItemUI>& d) { d.plain(); }
