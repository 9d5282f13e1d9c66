#pragma once
#include "game/ui/GameScreen.h"

class InputField;

// Changes the nickname under which the player stands in the rank list. When it closes, the list is fetched again.
class UpdateNicknameUI : public GameScreen<UpdateNicknameUI> {
public:
    static constexpr const char* Name = "UpdateNicknamePanel";

    void OnEditor();  // the input field was selected
    void OnConfirm();
    void UpdateName(bool isOk);  // the service's answer
    void OnClose() override;

    void setUp() override;
    static void describe(Description<UpdateNicknameUI>& d);

private:
    Ref<InputField> input;
    bool isEditor = false;
    std::string nickName;  // as the service had it when the screen was created
};
