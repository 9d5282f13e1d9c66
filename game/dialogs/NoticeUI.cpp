#include "game/dialogs/NoticeUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/ItemID.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"

static constexpr const char *BUY = "购 买", *CANCEL = "取 消", *SEEN = "确 定";
static const std::string& firstOf(const std::string& wanted, const std::string& otherwise) { return wanted.empty() ? otherwise : wanted; }

void NoticeUI::Show(const CallBack_Void_B& callback, const NoticeUIParam& param, const std::string& btnTextL, const std::string& btnTextR,
                    int depth) {
    if (const Ref<NoticeUI> dialog = open(Depth::orOnTop(depth)))
        dialog->RefreshPage(callback, param, btnTextL, btnTextR);
}
void NoticeUI::ResetUI() {
    cancelCallBack = nullptr;
    callback = nullptr;
    btnConfirm->setText(BUY);
    btnCancel->setText(CANCEL);
    btnMiddle->setText(SEEN);
}
void NoticeUI::RefreshPage(const CallBack_Void_B& confirmed, const NoticeUIParam& param, const std::string& btnTextL, const std::string& btnTextR) {
    cancelCallBack = param.cancelCallBack;
    setOnNoticeEvent(nullptr);
    callback = confirmed;
    SetModel(param.mType, -1);
    SetMessage(param.message);
    btnConfirm->setText(firstOf(param.confirmButtonTitle, firstOf(btnTextL, BUY)));
    btnMiddle->setText(firstOf(param.confirmButtonTitle, firstOf(btnTextL, SEEN)));  // a mere note sells nothing
    btnCancel->setText(firstOf(param.cancelButtonTitle, firstOf(btnTextR, CANCEL)));
    CheckVideo();
}
void NoticeUI::offerVideo(int itemId) {
    m_BuyItemId = itemId;
    CheckVideo();
}
void NoticeUI::CheckVideo() {
    const bool video = m_BuyItemId >= 0 && OrrinSDKAssist::isADVideoOpen(IosVideoType::二次确认框);
    btnCancel->node().setActive(!video);
    btnVideo->node().setActive(video);
}
void NoticeUI::OnClickPlayAndroidVideoBtn() {
    const int count = m_BuyItemId == ItemID::Diamond ? 10 : m_BuyItemId == ItemID::Coin ? 500 : 0;
    if (count)
        OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::二次确认框), m_BuyItemId, count, nullptr);
    else
        UIManager::instance->showAlertTip("今天视频已看完，明天再来!");
}
void NoticeUI::SetMessage(const std::string& msg, const std::string& strMidBtnText) {
    labMsg->setText(msg);
    if (!strMidBtnText.empty())
        btnMiddle->setText(strMidBtnText);
}
void NoticeUI::SetModel(NoticePanelType type, int reqCode) {
    requestCode = reqCode;
    if (type < NoticePanelType::SingleButon || type > NoticePanelType::SingleButton_Close)
        return;
    const bool two = type == NoticePanelType::DoubleButton || type == NoticePanelType::DoubleButton_Close;
    rlButton1->setActive(!two);
    rlBUtton2->setActive(two);
    rlButtonClose->setActive(type == NoticePanelType::DoubleButton_Close || type == NoticePanelType::SingleButton_Close);
}

// Who asked may open the dialog anew in the answer, so it is closed first.
void NoticeUI::OnConfirm() {
    UIMusicManager::instance->PlayButton();
    const CallBack_Void_B answer = callback;
    OnNoticeEvent* const asked = listener();
    const int code = requestCode;
    UIManager::instance->HidePanel(Name, false);
    if (asked)
        asked->OnConfirm(code);
    answer(true);
}
void NoticeUI::OnCancel() {
    if (!cancelCallBack) {
        OnClose();
        return;
    }
    const CallBack_Void answer = cancelCallBack;
    UIMusicManager::instance->PlayButton();
    close();
    answer();
}
void NoticeUI::OnClose() {
    UIMusicManager::instance->PlayButton();
    OnNoticeEvent* const asked = listener();
    const int code = requestCode;
    close();
    if (asked)
        asked->OnClosePanel(code);
}

void NoticeUI::describe(Description<NoticeUI>& d) {
    CHILDREN(d, labMsg, rlButton1, rlBUtton2, btnMiddle, btnConfirm, btnCancel, btnVideo);
    d.child("window/btnClose", &NoticeUI::rlButtonClose);
    MESSAGES(d, OnConfirm, OnCancel, OnClickPlayAndroidVideoBtn);
}
