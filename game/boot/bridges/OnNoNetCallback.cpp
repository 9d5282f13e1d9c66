#include "game/boot/bridges/OnNoNetCallback.h"
#include "game/activities/ranks/RankUIV2.h"
#include "game/core/Tips.h"
#include "game/dialogs/NoticeUI.h"
#include "game/ui/UIManager.h"

void OnNoNetCallback::ShowAlertTip(const std::string& message) {
    if (const std::size_t last = message.find_last_not_of('\n'); last != message.npos)  // lists of gifts end with an empty line
        Tips::show(message.substr(0, last + 1));
}
void OnNoNetCallback::ShowPanel(const std::string& panelName, int depth) {
    UIManager::instance->ShowPanel(panelName, panelName == RankUIV2::Name ? 200 : depth);
}
Ref<Node> OnNoNetCallback::getPanel(const std::string& panelName) { return UIManager::instance->GetPanel(panelName); }
void OnNoNetCallback::showNotePanel(NOTE_FROM, NOTE_REASON reason, const std::string&) {
    if (reason == NOTE_REASON::NO_NET)
        NoticeUI::Show(nullptr, {NoticePanelType::SingleButon, "网络无连接！"}, "确 定");
}
