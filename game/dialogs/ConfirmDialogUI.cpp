/*
 * Shows a question and passes the player's answer to one callback. Show opens the dialog and
 * RefreshPage fills it; OnConfirm or OnClose then hides it and answers. Hide takes the way of
 * OnClose.
 */
#include "game/dialogs/ConfirmDialogUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include <utility>

void ConfirmDialogUI::Show(const CallBack_Void_B& callback, DialogType type, const std::string& message, int depth) {
    if (const Ref<ConfirmDialogUI> dialog = open(Depth::orOnTop(depth)))
        dialog->RefreshPage(callback, type, message);
}
void ConfirmDialogUI::Hide() {
    if (instance && instance->node().shown())
        instance->OnClose();
}
void ConfirmDialogUI::RefreshPage(const CallBack_Void_B& answer, DialogType type, const std::string& message) {
    callback = answer;
    labMessage->setText(message);
    rlButton2Area->setActive(type == DialogType::Double_Button);
    rlButton1Area->setActive(type == DialogType::Single_Button);
}
void ConfirmDialogUI::OnClose() {
    hide();
    // The field is emptied before the call. An answer that shows the dialog again thus keeps its
    // new callback, and none is answered twice.
    std::exchange(callback, nullptr)(false);
}
void ConfirmDialogUI::OnConfirm() {
    hide();
    std::exchange(callback, nullptr)(true);
}

void ConfirmDialogUI::describe(Description<ConfirmDialogUI>& d) {
    CHILDREN(d, labMessage, rlButton2Area, rlButton1Area);
    MESSAGES(d, OnConfirm);
}
