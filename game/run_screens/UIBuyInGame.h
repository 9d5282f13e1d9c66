#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
class Label;

// Offers the mech in the middle of a run, with the hero sitting in it. The run stands still while it is shown.
class UIBuyInGame : public Component {
public:
    static constexpr const char* Name = "UIBuyInGame";
    static constexpr int MECH = 110;   // its item
    static Ref<UIBuyInGame> instance;
    float price = 0;                   // yuan

    static void Show(const CallBack_Void_B& callback);         // told once, when the run goes on: whether the mech was bought
    void OnClickBuy();
    void OnClose() { close(false); }

    void created() override { instance = this; }
    void enabled() override;
    void disabled() override;
    static void describe(Description<UIBuyInGame>& d);
private:
    void RefreshModel();
    void close(bool bought);
    Ref<Node> m_transformParent, m_objectModel;
    Ref<Label> labPrice;
    CallBack_Void_B m_callback;
};
