/*
 * Shows a notice that changes by itself after a wait. Each enabling starts the routine change(),
 * which shows the first label and the waiting bar, sleeps for m_ChangeTime, then swaps in the
 * second label and the button.
 */
#include "game/title/WessaUserPanel.h"
#include "engine/base/Settings.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "game/ui/animations/NimPbBarSprite.h"

static constexpr int ABOVE = 1000;  // the top panel

void WessaUserPanel::Show() { open(Depth::onTop(ABOVE)); }
void WessaUserPanel::enabled() {
    // A routine left from an earlier showing would otherwise wake during this one and bring the
    // button too early.
    endRoutines();
    run(change());
}
Routine WessaUserPanel::change() {
    // All four nodes are set, because an earlier showing leaves them in the state of the second
    // part.
    objShowLabel1->setActive(true);
    objShowLabel2->setActive(false);
    objComfirmBtn->setActive(false);
    waiting->setActive(true);
    readingTime->showByTime(m_ChangeTime, 0, 1);
    AWAIT(seconds(m_ChangeTime));
    waiting->setActive(false);
    objShowLabel1->setActive(false);
    objShowLabel2->setActive(true);
    // Without a phone number the label holds only the closing wish.
    const std::string& phone = Settings::current().text("about_phone");
    objShowLabel2->component<Label>()->setText((phone.empty() ? "" : textOf("如有疑问，请拨打客服电话：\n{}\n", phone)) + "祝您游戏愉快！");
    objComfirmBtn->setActive(true);
}
void WessaUserPanel::OnHide() { close(); }
void WessaUserPanel::describe(Description<WessaUserPanel>& d) {
    FIELDS(d, m_ChangeTime);
    CHILDREN(d, objShowLabel1, objShowLabel2, objComfirmBtn, waiting, readingTime);
    MESSAGES(d, OnClickConfirm, OnHide);
}
