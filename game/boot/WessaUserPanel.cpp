#include "game/boot/WessaUserPanel.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/ui/UIManager.h"

static constexpr int ABOVE = 1000;                     // the top panel

void WessaUserPanel::Show() { UIManager::instance->ShowPanel(Name, UIManager::instance->GetTopPanelZ() + ABOVE); }
void WessaUserPanel::enabled() {
    endRoutines();
    run(change());
}
Routine WessaUserPanel::change() {
    objShowLabel1->setActive(true);
    objShowLabel2->setActive(false);
    objComfirmBtn->setActive(false);
    AWAIT(seconds(m_ChangeTime));
    objShowLabel1->setActive(false);
    objShowLabel2->setActive(true);
    objComfirmBtn->setActive(true);
}
void WessaUserPanel::OnHide() { UIManager::instance->HidePanel(Name, true); }
void WessaUserPanel::describe(Description<WessaUserPanel>& d) {
    d.field("m_ChangeTime", &WessaUserPanel::m_ChangeTime);
    d.child("objShowLabel1", &WessaUserPanel::objShowLabel1).child("objShowLabel2", &WessaUserPanel::objShowLabel2).child("objComfirmBtn", &WessaUserPanel::objComfirmBtn);
    d.message("OnClickConfirm", &WessaUserPanel::OnClickConfirm).message("OnHide", &WessaUserPanel::OnHide);
}
