/*
 * Asks the player a question and reports the answer to the caller's callback. Show opens the panel
 * above the given depth, and RefreshPage stores the callback and picks the button area. OnConfirm
 * answers true; OnClose, which Hide also uses, answers false.
 */
#include "game/facade/ConfirmDialogUI.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/ui/UIManager.h"
#include <utility>

Ref<ConfirmDialogUI> ConfirmDialogUI::instance;

void ConfirmDialogUI::Show(const CallBack_Void_B& callback, DialogType type, const std::string& message, int depth) {
    if (const Ref<ConfirmDialogUI> dialog = UIManager::instance->Show<ConfirmDialogUI>(UIManager::instance->above(depth)))
        dialog->RefreshPage(callback, type, message);
}
void ConfirmDialogUI::Hide() {
    if (instance && instance->node().shown()) instance->OnClose();
}
void ConfirmDialogUI::RefreshPage(const CallBack_Void_B& answer, DialogType type, const std::string& message) {
    callback = answer;
    labMessage->setText(message);
    rlButton2Area->setActive(type == DialogType::Double_Button);
    rlButton1Area->setActive(type == DialogType::Single_Button);
}
void ConfirmDialogUI::OnClose() {
    UIManager::instance->HidePanel(Name);
    // The member is emptied before the call, so an answer is given once, and a callback that opens
    // this dialog again keeps the callback it has just set.
    std::exchange(callback, nullptr)(false);
}
void ConfirmDialogUI::OnConfirm() {
    UIManager::instance->HidePanel(Name);
    std::exchange(callback, nullptr)(true);
}

void ConfirmDialogUI::describe(Description<ConfirmDialogUI>& d) {
    d.child("labMessage", &ConfirmDialogUI::labMessage).child("rlButton2Area", &ConfirmDialogUI::rlButton2Area)
        .child("rlButton1Area", &ConfirmDialogUI::rlButton1Area)
        .message("OnClose", &ConfirmDialogUI::OnClose).message("OnConfirm", &ConfirmDialogUI::OnConfirm);
}
