#pragma once
#include "game/core/Callback.h"
#include "game/dialogs/OnNoticeEvent.h"
#include "game/ui/GameScreen.h"
#include <functional>
class Button;
class Label;

enum class NoticePanelType { SingleButon, DoubleButton, DoubleButton_Close, SingleButton_Close };

// What the dialog says. Words that name a price come from a function: a newer one may arrive before the player answers.
using NoticeWords = std::function<std::string()>;

// What the dialog shows. Empty titles: those of the call, else "购 买" and "取 消".
struct NoticeUIParam {
    NoticePanelType mType = NoticePanelType::SingleButon;
    std::string message, confirmButtonTitle, cancelButtonTitle;
    NoticeWords words;             // in place of `message`
    CallBack_Void cancelCallBack;  // empty: cancelling closes the dialog like its close button
    NoticeUIParam() = default;
    NoticeUIParam(NoticePanelType type, std::string message) : mType(type), message(std::move(message)) {}
    NoticeUIParam(NoticePanelType type, NoticeWords words) : mType(type), words(std::move(words)) {}
};

// The one dialog that asks the player something, on top of everything else.
//
//     NoticeUI::Show([this](bool) { unlock(); }, {NoticePanelType::DoubleButton, "要解锁这位英雄吗？"}, "解 锁");
//
// The callback is called with true when the player confirms, and never with false: who must know of a
// refusal gives a cancelCallBack. Opened again while it is shown, it asks the new question only.
class NoticeUI : public GameScreen<NoticeUI> {
public:
    static constexpr const char* Name = "NoticeUI";

    // Set both before showing it, and the dialog offers a video in place of cancelling: 10 diamonds for item 1, 500 coins for
    // item 2. Cancelling or closing ends that.
    static inline bool Is_BuyCoinAndDiamond = false;
    static inline int m_BuyItemId = -1;

    static void Show(const CallBack_Void_B& callback, const NoticeUIParam& param, const std::string& btnTextL = {}, const std::string& btnTextR = {},
                     int depth = -1);  // below 0: above the top panel

    // The other way: show the panel "NoticeUI", then say what it asks and who hears the answer.
    void SetMessage(const std::string& msg, const std::string& strMidBtnText = {});
    void setWords(NoticeWords words);
    void SetModel(NoticePanelType type, int reqCode);
    template <class T> void setOnNoticeEvent(T* listener) {
        mOwner = listener;
        mInf = listener;
    }
    void setOnNoticeEvent(decltype(nullptr)) { mInf = nullptr; }
    void RefreshPage(const CallBack_Void_B& callback, const NoticeUIParam& param, const std::string& btnTextL, const std::string& btnTextR);

    void OnConfirm();
    void OnCancel();
    void OnClose() override;
    void OnClickPlayVideoBtn();
    void OnClickPlayAndroidVideoBtn();
    void ResetUI();
    void CheckIosHandle();
    void enabled() override { ResetUI(); }
    void refresh() override;
    static void describe(Description<NoticeUI>& d);

private:
    OnNoticeEvent* listener() const { return mOwner ? mInf : nullptr; }

    Ref<Label> labMsg;
    Ref<Node> rlButton1, rlBUtton2, rlButtonClose, objIosVideoBtn, objAndroidVideoBtn;
    Ref<Button> labMiddleBtn, labConfirm, labCancel;
    Ref<Component> mOwner;  // of mInf: it may be gone
    OnNoticeEvent* mInf = nullptr;
    int requestCode = -1;
    NoticeWords words;
    CallBack_Void cancelCallBack;
    CallBack_Void_B callback;
};
