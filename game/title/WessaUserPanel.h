#pragma once
#include "game/ui/GameScreen.h"

class NimPbBarSprite;

// A notice for the customers of one phone carrier, in two parts. It can be confirmed only when the second part shows.
class WessaUserPanel : public GameScreen<WessaUserPanel> {
public:
    static constexpr const char* Name = "WessaUserPanel";
    static void Show();
    void OnClickConfirm() { OnHide(); }
    void OnHide();
    void enabled() override;
    void OnClose() override {}  // the back key does nothing here
    static void describe(Description<WessaUserPanel>& d);

private:
    Routine change();
    float m_ChangeTime = 3;  // seconds of the first part
    Ref<Node> objShowLabel1, objShowLabel2, objComfirmBtn;
    Ref<Node> waiting;  // shown in the button's place until then
    Ref<NimPbBarSprite> readingTime;
};
