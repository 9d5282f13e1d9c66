#pragma once
#include "game/core/Callback.h"
#include "game/pets/rules/PetEnums.h"
#include "game/ui/GameScreen.h"
class Label;

// A small question with one or two buttons. Unlike NoticeUI it answers always: true when confirmed,
// false when closed.
class ConfirmDialogUI : public GameScreen<ConfirmDialogUI> {
public:
    static constexpr const char* Name = "ConfirmDialogUI";

    static void Show(const CallBack_Void_B& callback, DialogType type, const std::string& message, int depth = -1);  // below 0: above the top panel
    static void Hide();                                                                                              // answers false, if it is shown
    void RefreshPage(const CallBack_Void_B& callback, DialogType type, const std::string& message);
    void OnClose() override;
    void OnConfirm();
    static void describe(Description<ConfirmDialogUI>& d);

private:
    Ref<Label> labMessage;
    Ref<Node> rlButton2Area, rlButton1Area;
    CallBack_Void_B callback;
};
