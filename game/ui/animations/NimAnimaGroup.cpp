#include "game/ui/animations/NimAnimaGroup.h"
#include "engine/scene/Description.h"

void NimAnimaGroup::created() {
    for (const Ref<NimAnimation>& member : animations) {
        member->callback.add(this, &NimAnimaGroup::onMember);
        if (!startBaseOnGroup)
            continue;
        member->startOnEnable = member->startOnDisable = false;
        member->disableAfterOutro = true;
    }
}
void NimAnimaGroup::startIntro(bool force) {
    NimAnimation::startIntro(false);
    intentToShow = true;
    for (const Ref<NimAnimation>& member : animations)
        member->startIntro(force);
}
void NimAnimaGroup::startOutro() {
    NimAnimation::startOutro();
    intentToShow = false;
    for (const Ref<NimAnimation>& member : animations)
        member->startOutro();
}
void NimAnimaGroup::stop() {
    NimAnimation::stop();
    for (const Ref<NimAnimation>& member : animations)
        member->stop();
}
void NimAnimaGroup::reset() {
    NimAnimation::reset();
    for (const Ref<NimAnimation>& member : animations)
        member->reset();
}
void NimAnimaGroup::onMember(NimAnimation&, bool, bool) {
    if (onGroupEvent.empty())
        return;
    int count[4] = {};  // by AnimaStatus
    for (const Ref<NimAnimation>& member : animations)
        if (member)
            ++count[int(member->mStatus)];
    const int shown = count[int(AnimaStatus::SHOW)], intros = count[int(AnimaStatus::INTRO)], outros = count[int(AnimaStatus::OUTRO)];
    mStatus = intros ? AnimaStatus::INTRO : outros ? AnimaStatus::OUTRO : shown ? AnimaStatus::SHOW : AnimaStatus::HIDE;
    onGroupEvent.call(*this, intentToShow, intros, outros, shown, count[int(AnimaStatus::HIDE)]);
}
void NimAnimaGroup::Destroy() {
    for (const Ref<NimAnimation>& member : animations)
        if (member)
            member->callback.remove(this, &NimAnimaGroup::onMember);
}

void NimAnimaGroup::describe(Description<NimAnimaGroup>& d) { FIELDS(d, animations, startBaseOnGroup); }
