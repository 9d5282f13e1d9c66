#pragma once
#include "game/ui/GameScreen.h"
#include "game/ui/NimScroller.h"
class PropShopItemUI;
struct PropShopItem;

// Sells the three props of the present run. The run stands still while it is shown.
class PropShopUI : public GameScreen<PropShopUI>, public Scrollable {
public:
    static constexpr const char* Name = "PropShopUI";

    static void Show() { open(Depth::onTop()); }
    // A player who is short gets one top-up and one more try. With `force` there is neither, and a price in money counts as paid.
    static void OnBuyItem(const PropShopItem& item, bool force);
    void RefreshPage();
    void OnClose() override { hide(); }

    float getContainerSize() override { return mContainerHeight; }
    bool isHorizon() override { return false; }
    void onScroller(float panelSize) override;

    void setUp() override;
    void enabled() override;
    void refresh() override { RefreshPage(); }
    void disabled() override;
    static void describe(Description<PropShopUI>& d);

private:
    void buildRows();

    Ref<NimScroller> rlContainer;
    Ref<Node> spSlider;
    std::vector<Ref<PropShopItemUI>> models;
    float mContainerHeight = 0;
};
