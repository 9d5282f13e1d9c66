#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class Label;

// Offers the mech in the middle of a run, with the hero sitting in it. The run stands still while it is shown.
class UIBuyInGame : public GameScreen<UIBuyInGame> {
public:
    static constexpr const char* Name = "UIBuyInGame";
    static constexpr int MECH = 110;  // its item
    float price = 0;                  // yuan

    static void Show(const CallBack_Void_B& callback);  // told once, when the run goes on: whether the mech was bought
    void OnClickBuy();
    void OnClose() override { leave(false); }

    void enabled() override;
    void disabled() override;
    static void describe(Description<UIBuyInGame>& d);

private:
    void RefreshModel();
    void leave(bool bought);
    Ref<Node> m_transformParent, m_objectModel;
    Ref<Label> labPrice;
    CallBack_Void_B m_callback;
};
