#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Offers the mech in the middle of a run, with the hero sitting in it. The run stands still while it is shown.
class UIBuyInGame : public GameScreen<UIBuyInGame, UIPackageBase> {
public:
    static constexpr const char* Name = "UIBuyInGame";

    static void Show(const CallBack_Void_B& callback);  // called once, when the run goes on: whether the mech was bought
    void Refresh() override;
    void RefreshModel();

    void enabled() override;
    void disabled() override;
    static void describe(Description<UIBuyInGame>& d);

private:
    void grantGoods() override;
    Ref<Node> m_transformParent, m_objectModel;
};
