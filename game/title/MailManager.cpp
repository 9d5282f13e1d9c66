#include "game/title/MailManager.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/facade/DataController.h"
#include "game/sdk/TarnellSDK.h"

void MailManager::created() { GameEventDispatcher::addListener(this, &MailManager::OnMessageCountChange); }
void MailManager::enabled() {
    RefreshMessage();
    if (DataController::IsIos())
        node().setActive(false);  // there is no mail page there
}
void MailManager::RefreshMessage() {
    curNeverReadNum = TarnellSDK::getUnReadMailNum();
    neverReadTip->setActive(curNeverReadNum != 0);
    neverReadNum->setText(textOf("{}", curNeverReadNum));
}
void MailManager::OnClickOpenMail() {
    if (!DataController::IsIos())
        TarnellSDK::showMailDialogT("normal");
}
void MailManager::GetItems() { TarnellSDK::instance->addUserItem("1_31_1,1_32_1,1_33_1,1_34_1,1_35_1,1_3_5,1_1000_5,1_1002_5,1_2_5000"); }
void MailManager::describe(Description<MailManager>& d) {
    FIELDS(d, neverReadNum, neverReadTip);
    MESSAGES(d, OnClickOpenMail);
}
