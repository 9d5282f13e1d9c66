#include "game/prompts/ReviveGuide.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"

void ReviveGuide::begin() {
    isResurrectGuid = true;
    resurrectGuidStep = 0;
    rlContent->setActive(true);
    RefreshResurrectGuid();
}
void ReviveGuide::RefreshResurrectGuid() {
    if (!isResurrectGuid || resurrectGuidStep >= steps.size())
        return end();
    const GuidUIStep& step = steps[resurrectGuidStep++];
    rlShader->depth = step.depthOfSahder;
    rlFinger->setLocalPosition(step.finderPos);
    labHint->setText(step.hint);
    for (const GuidUIStepItem& item : step.infos)
        if (item.target)
            item.target->depth = item.depath;
}
void ReviveGuide::end() {
    isResurrectGuid = false;
    rlContent->setActive(false);
}

void GuidUIStepItem::describe(Description<GuidUIStepItem>& d) { FIELDS(d, target, depath); }
void GuidUIStep::describe(Description<GuidUIStep>& d) {
    FIELDS(d, depthOfSahder, finderPos, hint);
    d.field("info", &GuidUIStep::infos);
}
void ReviveGuide::describe(Description<ReviveGuide>& d) {
    using T = ReviveGuide;
    d.field("step", &T::steps);
    CHILDREN(d, rlContent, rlFinger, rlShader, labHint);
}
