/*
 * Dialogs are opened over a screen that writes down each answer it gets, then operated by taps and
 * the back key. The checks compare that story with what is still shown. NoticeUI is used in two
 * ways, with callbacks passed to Show and with a listener that gets a number back, and
 * ConfirmDialogUI has rules of its own for the back key. Each dialog must answer at most once,
 * whatever is pressed afterwards.
 */
#include "engine/scene/Description.h"
#include "game/core/ItemID.h"
#include "game/dialogs/ConfirmDialogUI.h"
#include "game/dialogs/NoticeUI.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

// A screen that asks something and writes the answers down.
struct AskingUI : Component, OnNoticeEvent {
    std::string story;
    void OnAnswer(bool yes) { story += yes ? "yes " : "no "; }
    void OnRefusal() { story += "refused "; }
    void OnConfirm(int code) override { story += "confirmed " + std::to_string(code) + " "; }
    void OnClosePanel(int code) override { story += "closed " + std::to_string(code) + " "; }
    // Reading the story also empties it, so each check sees only the answers that came since the
    // last one.
    std::string told() { return std::exchange(story, ""); }
    static void describe(Description<AskingUI>& d);
};
void AskingUI::describe(Description<AskingUI>& d) { d.plain(); }

struct Asking : PanelFixture {
    AskingUI& screen = *newNode("asking").add<AskingUI>();
    // Without `minds` there is no callback for cancelling, and the cancel button then just closes
    // the dialog.
    NoticeUIParam question(NoticePanelType type, bool minds = false) {
        NoticeUIParam param(type, "确定吗？");
        if (minds)
            param.cancelCallBack = {&screen, &AskingUI::OnRefusal};
        return param;
    }
};

TEST_CASE_FIXTURE(Asking, "a question is answered by each of its buttons and by the back key") {
    using Type = NoticePanelType;
    // An empty `button` stands for the back key. `kept` tells whether the panel can still be found
    // after it has closed, which is so after a confirmation but not after a refusal or a mere
    // closing.
    struct Case {
        std::string what;
        Type type;
        bool minds;
        std::string button, answer;
        bool kept;
    };
    const Case cases[] = {
        {"yes", Type::DoubleButton, false, "btnConfirm", "yes ", true},
        {"no, which nobody minds", Type::DoubleButton, false, "btnCancel", "", false},
        {"no", Type::DoubleButton, true, "btnCancel", "refused ", false},
        {"the back key is no answer", Type::DoubleButton, true, "", "", false},
        {"the close button neither", Type::DoubleButton_Close, true, "btnClose", "", false},
        {"a note is seen", Type::SingleButon, false, "btnMiddle", "yes ", true},
        {"or closed", Type::SingleButton_Close, false, "btnClose", "", false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        NoticeUI::Show({&screen, &AskingUI::OnAnswer}, question(c.type, c.minds));
        seconds(0.5);
        CHECK(shown() == "NoticeUI");
        CHECK(text("labMsg") == "确定吗？");
        if (c.button.empty())
            back();
        else
            tap(c.button);
        CHECK(screen.told() == c.answer);
        CHECK(shown() == "");
        CHECK(bool(panels.GetPanel("NoticeUI")) == c.kept);
        back();  // nobody answers twice
        CHECK(screen.told() == "");
    }
}
TEST_CASE_FIXTURE(Asking, "a dialog says what its caller wants, else what is usual") {
    NoticeUIParam param = question(NoticePanelType::DoubleButton);
    NoticeUI::Show(nullptr, param);
    // With two buttons and no titles given, the dialog takes itself for an offer to buy. Titles
    // passed to Show replace these, and a title in the param goes before both.
    CHECK(text("btnConfirm") + text("btnCancel") == "购 买取 消");
    NoticeUI::Show(nullptr, param, "确定", "再想想");
    CHECK(text("btnConfirm") + text("btnCancel") == "确定再想想");
    param.confirmButtonTitle = "解锁";
    NoticeUI::Show(nullptr, param, "确定", "再想想");
    CHECK(text("btnConfirm") == "解锁");
    NoticeUI::Show(nullptr, question(NoticePanelType::SingleButon));
    CHECK(text("btnMiddle") == "确 定");  // a note sells nothing
    CHECK(text("btnConfirm") == "");
}
TEST_CASE_FIXTURE(Asking, "who is short of coins may see a video instead of cancelling") {
    settings.set("platform=test");  // there every video is seen at once
    give(ItemID::Coin, 0);
    // These two are static and are read when the dialog is shown, so they have to be set before
    // Show.
    NoticeUI::Is_BuyCoinAndDiamond = true;
    NoticeUI::m_BuyItemId = ItemID::Coin;
    NoticeUI::Show(nullptr, question(NoticePanelType::DoubleButton));
    seconds(0.5);
    CHECK(text("btnCancel") == "");
    tap("btnVideo");
    seconds(1);
    CHECK(owned(ItemID::Coin) == 500);
    // The item is changed while the dialog is open, and the next tap on the video goes by the new
    // one: it brings a tip instead of coins.
    NoticeUI::m_BuyItemId = 5;
    tap("btnVideo");
    seconds(1);
    CHECK(tips().ends_with("今天视频已看完，明天再来!;"));
    back();
    // The test doesn't reset the flag itself. The usual cancel button is back, so the offer of a
    // video holds for one question only.
    NoticeUI::Show(nullptr, question(NoticePanelType::DoubleButton));
    CHECK(text("btnCancel") == "取 消");
}
TEST_CASE_FIXTURE(Asking, "who listens gets the number of the question, and one that is gone gets nothing") {
    // The number 2 given to SetModel says which question this is, and comes back to the listener
    // with either answer. The listener has to be set again for each question here.
    auto ask = [&] {
        panels.ShowPanel("NoticeUI", 1000);
        NoticeUI::instance->SetMessage("先解锁人物吧");
        NoticeUI::instance->SetModel(NoticePanelType::DoubleButton_Close, 2);
        NoticeUI::instance->setOnNoticeEvent(&screen);
        seconds(0.5);
    };
    ask();
    tap("btnConfirm");
    CHECK(screen.told() == "confirmed 2 ");
    ask();
    tap("btnCancel");
    CHECK(screen.told() == "closed 2 ");
    ask();
    // The screen disappears while its question is still open, and frames lets that take effect.
    // The tap must close the dialog without calling the listener, and `screen` can't be used after
    // this.
    screen.node().destroy();
    frames();
    tap("btnConfirm");
    CHECK(shown() == "");
}
TEST_CASE_FIXTURE(Asking, "an answer may ask the next question") {
    // The second question uses the same panel and is asked while the first is still being
    // answered. Closing the first must not take the second with it.
    NoticeUI::Show([this](bool) { NoticeUI::Show({&screen, &AskingUI::OnAnswer}, {NoticePanelType::DoubleButton, "真的吗？"}); },
                   question(NoticePanelType::DoubleButton));
    seconds(0.5);
    tap("btnConfirm");
    seconds(0.5);
    CHECK(text("labMsg") == "真的吗？");
    // The first yes went to the function that asks again, so the screen has heard nothing so far.
    CHECK(screen.told() == "");
    tap("btnConfirm");
    CHECK(screen.told() == "yes ");
}
TEST_CASE_FIXTURE(Asking, "dialogs lie above what was shown before them and are answered one by one") {
    layout("Shop", "<node name='Shop'><PanelRoot/></node>");
    panels.ShowPanel("Shop", 1200);
    ConfirmDialogUI::Show({&screen, &AskingUI::OnAnswer}, DialogType::Double_Button, "取消下载吗？");
    // Without a depth of its own the dialog goes 500 above the topmost panel, here 1200 + 500. The
    // 2000 passed further down is used as it is.
    CHECK(panels.GetTopPanelZ() == 1700);
    NoticeUI::Show(nullptr, question(NoticePanelType::SingleButon));
    CHECK(shown() == "Shop ConfirmDialogUI NoticeUI");
    seconds(0.5);
    tap("btnMiddle");
    CHECK(shown() == "Shop ConfirmDialogUI");
    // Here the back key counts as a no, unlike in NoticeUI, where it gives no answer.
    back();
    CHECK(screen.told() == "no ");
    ConfirmDialogUI::Hide();  // closed already: it answers once
    CHECK(screen.told() == "");
    ConfirmDialogUI::Show({&screen, &AskingUI::OnAnswer}, DialogType::Single_Button, "好了", 2000);
    CHECK(panels.GetTopPanelZ() == 2000);
    seconds(0.5);
    tap("btnSeen");
    CHECK(screen.told() == "yes ");
}
