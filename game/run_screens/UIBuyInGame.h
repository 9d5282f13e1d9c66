#pragma once
#include "game/shop/packs/UIPackageBase.h"

// Offers the mech in the middle of a run, and shows the hero sitting in it. The run is paused meanwhile.
class UIBuyInGame : public GameScreen<UIBuyInGame, UIPackageBase> {
public:
    static constexpr const char* Name = "UIBuyInGame";

    static void Show(const CallBack_Void_B& callback);  // called once at the end: whether the mech was bought
    void Refresh() override;
    void RefreshModel();

    void enabled() override;
    void disabled() override;
    static void describe(Description<UIBuyInGame>& d);

private:
    void grantGoods() override;
    Ref<Node> m_transformParent, m_objectModel;
};
