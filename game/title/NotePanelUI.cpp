#include "game/title/NotePanelUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/DeviceServices.h"

void NotePanelUI::Show(NoteType type) {
    const Ref<NotePanelUI> panel = open(Depth::onTop());
    if (!panel)
        return;
    const bool help = type == NoteType::Help;
    const std::string text = DataController::IsIos() ? (help ? panel->IosHelpString : panel->IosAboutString)
                             : help                  ? DeviceServices::getHelp()
                                                     : DeviceServices::getAbout();
    panel->labTitle->setText(help ? "帮 助" : "关 于");
    panel->labNote->setText(!text.empty() ? text : help ? NimUIInterface::GetHelpInfo() : NimUIInterface::GetAboutInfo());
    panel->helpPicture->setActive(help);
    panel->aboutPicture->setActive(!help);
}

void NotePanelUI::describe(Description<NotePanelUI>& d) {
    FIELDS(d, IosAboutString, IosHelpString);
    CHILDREN(d, labNote, aboutPicture, helpPicture);
    d.child("window/ribbon/labTitle", &NotePanelUI::labTitle);
}
