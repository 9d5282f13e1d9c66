#include "game/level_map/GuideNoteUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/level_map/NoteInfo.h"
#include "game/ui/animations/NimAnimation.h"

NoteInfo GuideNoteUI::note() const { return {&node(), labMsg, node().component<NimAnimation>()}; }

void GuideNoteUI::Show(const std::string& msg) { note().show(msg); }
void GuideNoteUI::Hide(bool force) {
    if (force)
        node().setActive(false);
    else
        note().hide();
}
void GuideNoteUI::describe(Description<GuideNoteUI>& d) { CHILDREN(d, labMsg); }
