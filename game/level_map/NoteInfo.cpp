#include "game/level_map/NoteInfo.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/ui/animations/NimAnimation.h"

static bool isUp(const NimAnimation& anima) {
    return anima.node().active() && (anima.mStatus == AnimaStatus::SHOW || anima.mStatus == AnimaStatus::INTRO);
}

void NoteInfo::show(std::string_view msg) const {
    labMsg->setText(msg);
    if (!aniam)
        rlContent->setActive(true);
    else if (!isUp(*aniam))
        aniam->startIntro();
}
void NoteInfo::hide() const {
    if (!aniam)
        rlContent->setActive(false);
    else if (isUp(*aniam))
        aniam->startOutro();
}
void NoteInfo::describe(Description<NoteInfo>& d) { FIELDS(d, rlContent, labMsg, aniam); }
