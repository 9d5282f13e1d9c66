#include "game/activities/ranks/UpdateNicknameUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/InputField.h"
#include "game/activities/ranks/RankUI.h"
#include "game/activities/ranks/RankUIV2.h"
#include "game/dialogs/NoticeUI.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"

static void notice(const char* message) {
    const Ref<NoticeUI> dialog = NoticeUI::open(Depth::onTop());
    dialog->setOnNoticeEvent(nullptr);
    dialog->SetModel(NoticePanelType::SingleButon, 1);
    dialog->SetMessage(message, "确 定");
}

void UpdateNicknameUI::setUp() {
    nickName = TarnellSDK::getNickName();
    input->setPlaceholder("");
    input->setText(nickName);
}

void UpdateNicknameUI::OnEditor() {
    if (!std::exchange(isEditor, true))
        input->setText(nickName);
}

void UpdateNicknameUI::OnConfirm() {
    if (!TarnellSDK::IsHaveInternet()) {
        OnClose();
        return notice("网络无连接！");
    }
    // The empty name asks the service to keep the one it has.
    const std::string name = !isEditor ? "" : input->text().empty() ? TarnellSDK::getNickName() : input->text();
    notice("正在联网中，请稍后");
    if (!TarnellSDK::UpdateNickName(name, "", {this, &UpdateNicknameUI::UpdateName}))
        UpdateName(false);
}

void UpdateNicknameUI::UpdateName(bool isOk) {
    NoticeUI::hide();
    if (isOk)
        OnClose();
}

void UpdateNicknameUI::OnClose() {
    close();
    if (RankUIV2::isOpen())
        RankUIV2::instance->GetGameRank();
    if (RankUI::isOpen())
        RankUI::instance->GetGameRank();
}

void UpdateNicknameUI::describe(Description<UpdateNicknameUI>& d) {
    CHILDREN(d, input);
    MESSAGES(d, OnEditor, OnConfirm);
}
