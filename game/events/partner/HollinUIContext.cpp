#include "game/events/partner/HollinUIContext.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/TextureWidget.h"
#include "game/ui/animations/NimAnimation.h"

void ExclusiveObject::setTexts(const std::string& title, const std::string& description, const std::string& progress) {
    name->setText(title);
    desc->setText(description);
    setProgress(progress);
}
void ExclusiveObject::setProgress(const std::string& progress) { process->setText(progress); }

void ExclusiveObject::showState(bool open, bool complete) {
    button->setActive(open);
    completeIcon->node().setActive(complete);
}
void ExclusiveObject::stamp() {
    showState(false, true);
    completeIcon->startIntro();
}

void ExclusiveObject::describe(Description<ExclusiveObject>& d) { CHILDREN(d, activityTexture, name, desc, process, button, completeIcon); }

void HollinUIContext::describe(Description<HollinUIContext>& d) {
    CHILDREN(d, modelLevelTitle, hollinActivityTitle, hollinLevel);
    FIELDS(d, exclusiveObject);
}
