#include "game/boot/NotePanelUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/facade/NimUIInterface.h"
#include "game/sdk/DeviceServices.h"
#include "game/ui/UIManager.h"

void NotePanelUI::Show(NoteType type) {
    const Ref<NotePanelUI> panel = UIManager::instance->Show<NotePanelUI>(UIManager::instance->above(-1));
    if (!panel)
        return;
    const bool help = type == NoteType::Help;
    const std::string told = help ? DeviceServices::getHelp() : DeviceServices::getAbout();
    panel->labTitle->setText(help ? "帮 助" : "关 于");
    panel->labNote->setText(!told.empty() ? told : help ? NimUIInterface::GetHelpInfo() : NimUIInterface::GetAboutInfo());
    panel->helpPicture->setActive(help);
    panel->aboutPicture->setActive(!help);
}
void NotePanelUI::OnClose() { UIManager::instance->HidePanel(Name, true); }

void NotePanelUI::describe(Description<NotePanelUI>& d) {
    d.child("labTitle", &NotePanelUI::labTitle).child("labNote", &NotePanelUI::labNote)
        .child("aboutPicture", &NotePanelUI::aboutPicture).child("helpPicture", &NotePanelUI::helpPicture);
    d.message("OnClose", &NotePanelUI::OnClose);
}
