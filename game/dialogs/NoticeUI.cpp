/*
 * Fills the notice dialog, and tells whoever asked what the player chose. Show opens the panel
 * first and then calls RefreshPage, because enabling it runs ResetUI, which clears the callbacks
 * and words. An answer goes to the callbacks of the call, to a listener with its request code, or
 * to both. The two static shortage fields decide whether a video is offered and for which item.
 */
#include "game/dialogs/NoticeUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/ItemID.h"
#include "game/facade/DataController.h"
#include "game/sdk/ServiceBridge.h"
#include "game/sounds/UIMusicManager.h"
#include "game/ui/UIManager.h"

static constexpr const char *BUY = "购 买", *CANCEL = "取 消", *SEEN = "确 定";
static constexpr int VIDEO_COINS = 500;
static constexpr Vec3 BELOW_THE_WINDOW{0, -150, 0};

// Returns one of its arguments by reference. BUY and the like become temporaries that end with the
// full expression, so use the result within the same statement.
static const std::string& firstOf(const std::string& wanted, const std::string& otherwise) { return wanted.empty() ? otherwise : wanted; }

void NoticeUI::Show(const CallBack_Void_B& callback, const NoticeUIParam& param, const std::string& btnTextL, const std::string& btnTextR,
                    int depth) {
    if (const Ref<NoticeUI> dialog = open(Depth::orOnTop(depth)))
        dialog->RefreshPage(callback, param, btnTextL, btnTextR);
}
void NoticeUI::ResetUI() {
    cancelCallBack = nullptr;
    callback = nullptr;
    words = nullptr;
    labConfirm->setText(BUY);
    labCancel->setText(CANCEL);
    labMiddleBtn->setText(SEEN);
}
void NoticeUI::RefreshPage(const CallBack_Void_B& confirmed, const NoticeUIParam& param, const std::string& btnTextL, const std::string& btnTextR) {
    cancelCallBack = param.cancelCallBack;
    // ResetUI doesn't clear the listener. One left from an earlier question would otherwise hear
    // the answer to this one.
    setOnNoticeEvent(nullptr);
    callback = confirmed;
    SetModel(param.mType, -1);
    param.words ? setWords(param.words) : SetMessage(param.message);
    // The title in `param` wins over that of the call, and the call's over the default. The middle
    // button takes the same titles, and differs in its default alone.
    labConfirm->setText(firstOf(param.confirmButtonTitle, firstOf(btnTextL, BUY)));
    labMiddleBtn->setText(firstOf(param.confirmButtonTitle, firstOf(btnTextL, SEEN)));  // a mere note sells nothing
    labCancel->setText(firstOf(param.cancelButtonTitle, firstOf(btnTextR, CANCEL)));
    CheckIosHandle();
}

// Reads the shortage fields at this moment; changing them later shows no effect until it runs
// again. iOS goes first, so the two video buttons are never active together.
void NoticeUI::CheckIosHandle() {
    const bool ios = Is_BuyCoinAndDiamond && DataController::IsIos();
    const bool android = Is_BuyCoinAndDiamond && !ios && (Platform::isAndroid() || Platform::isTestMode());
    const bool cancels = !ios && !(android && OrrinSDKAssist::isADVideoOpen(IosVideoType::二次确认框));
    labCancel->node().setActive(cancels);
    objIosVideoBtn->setActive(ios);
    objAndroidVideoBtn->setActive(android);
    // The video button takes the place of a hidden cancel button. If cancelling stays possible, it
    // moves below the window so that they don't overlap.
    objAndroidVideoBtn->setLocalPosition(cancels ? BELOW_THE_WINDOW : labCancel->node().localPosition());
}
// Both platforms share the choice of reward; `play` is the function that starts the video. Without
// a shortage the item is -1, which leads to the tip.
static void playVideo(auto play) {
    const int item = NoticeUI::m_BuyItemId;
    if (item == ItemID::Diamond || item == ItemID::Coin)
        play(int(IosVideoType::二次确认框), item, item == ItemID::Diamond ? VIDEO_DIAMONDS : VIDEO_COINS, nullptr);
    else
        Tips::show("今天视频已看完，明天再来!");
}
void NoticeUI::OnClickPlayVideoBtn() { playVideo(IosFreeVideoManager::PlayVideo); }
void NoticeUI::OnClickPlayAndroidVideoBtn() { playVideo(OrrinSDKAssist::AndroidPlayVideo); }
static void endShortage() {
    NoticeUI::Is_BuyCoinAndDiamond = false;
    NoticeUI::m_BuyItemId = -1;
}

void NoticeUI::SetMessage(const std::string& msg, const std::string& strMidBtnText) {
    // Otherwise the next refresh would replace this message with the old words.
    words = nullptr;
    labMsg->setText(msg);
    if (!strMidBtnText.empty())
        labMiddleBtn->setText(strMidBtnText);
}
void NoticeUI::setWords(NoticeWords anew) {
    words = std::move(anew);
    refresh();
}
// Asks the function for the text again, so a changed price appears while the dialog is open. A
// fixed message is left as it is.
void NoticeUI::refresh() {
    if (words)
        labMsg->setText(words());
}
void NoticeUI::SetModel(NoticePanelType type, int reqCode) {
    requestCode = reqCode;
    // The request code is already stored by now; an unknown type keeps the buttons as they were.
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
    // Taken before the panel closes: a listener that opens the dialog anew overwrites these
    // fields, and the old answer must still go to the old callback.
    const CallBack_Void_B answer = callback;
    OnNoticeEvent* const asked = listener();
    const int code = requestCode;
    UIManager::instance->HidePanel(Name, false);
    if (asked)
        asked->OnConfirm(code);
    answer(true);
}
// With a cancelCallBack the listener isn't told; without one this is a plain close, which tells it
// through OnClosePanel.
void NoticeUI::OnCancel() {
    if (!cancelCallBack) {
        OnClose();
        return;
    }
    const CallBack_Void answer = cancelCallBack;
    // Ended before the answer runs, so that a shortage which the answer sets for a new question
    // isn't wiped.
    endShortage();
    UIMusicManager::instance->PlayButton();
    close();
    answer();
}
void NoticeUI::OnClose() {
    endShortage();
    UIMusicManager::instance->PlayButton();
    // Null if the listener's owner is gone by now, in which case nobody is told.
    OnNoticeEvent* const asked = listener();
    const int code = requestCode;
    close();
    if (asked)
        asked->OnClosePanel(code);
}

void NoticeUI::describe(Description<NoticeUI>& d) {
    CHILDREN(d, labMsg, rlButton1, rlBUtton2);
    d.child("btnMiddle", &NoticeUI::labMiddleBtn);
    d.child("btnConfirm", &NoticeUI::labConfirm);
    d.child("btnCancel", &NoticeUI::labCancel);
    d.child("btnIosVideo", &NoticeUI::objIosVideoBtn);
    d.child("btnVideo", &NoticeUI::objAndroidVideoBtn);
    d.child("window/btnClose", &NoticeUI::rlButtonClose);
    MESSAGES(d, OnConfirm, OnCancel, OnClickPlayVideoBtn, OnClickPlayAndroidVideoBtn);
}
