#include "game/level_map/GuideNoteUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/ui/animations/NimAnimation.h"

static bool isUp(const NimAnimation& anima) {
    return anima.node().active() && (anima.mStatus == AnimaStatus::SHOW || anima.mStatus == AnimaStatus::INTRO);
}

void GuideNoteUI::Show(const std::string& msg) {
    labMsg->setText(msg);
    if (const Ref<NimAnimation> anima = node().component<NimAnimation>(); !anima)
        node().setActive(true);
    else if (!isUp(*anima))
        anima->startIntro();
}
void GuideNoteUI::Hide(bool force) {
    if (const Ref<NimAnimation> anima = node().component<NimAnimation>(); force || !anima)
        node().setActive(false);
    else if (isUp(*anima))
        anima->startOutro();
}
void GuideNoteUI::describe(Description<GuideNoteUI>& d) { CHILDREN(d, labMsg); }
