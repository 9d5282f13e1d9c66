#include "game/title/WessaUserPanel.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"

static constexpr int ABOVE = 1000;  // the top panel

void WessaUserPanel::Show() { open(Depth::onTop(ABOVE)); }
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
void WessaUserPanel::OnHide() { close(); }
void WessaUserPanel::describe(Description<WessaUserPanel>& d) {
    FIELDS(d, m_ChangeTime);
    CHILDREN(d, objShowLabel1, objShowLabel2, objComfirmBtn);
    MESSAGES(d, OnClickConfirm, OnHide);
}
