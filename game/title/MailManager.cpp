#include "game/title/MailManager.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/GameEvents.h"
#include "game/sdk/TarnellSDK.h"

void MailManager::created() { GameEventDispatcher::addListener(this, &MailManager::OnMessageCountChange); }
void MailManager::RefreshMessage() {
    curNeverReadNum = TarnellSDK::getUnReadMailNum();
    neverReadTip->setActive(curNeverReadNum != 0);
    neverReadNum->setText(textOf("{}", curNeverReadNum));
}
void MailManager::OnClickOpenMail() { TarnellSDK::showMailDialogT("normal"); }
void MailManager::describe(Description<MailManager>& d) {
    FIELDS(d, neverReadNum, neverReadTip);
    MESSAGES(d, OnClickOpenMail);
}
