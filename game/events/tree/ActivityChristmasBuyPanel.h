#pragma once
#include "game/ui/GameScreen.h"

class PriceFace;

// The money tree's shop: single tools, and a pack of twenty of each.
class ActivityChristmasBuyPanel : public GameScreen<ActivityChristmasBuyPanel> {
public:
    static constexpr const char* Name = "ActivityChristmasBuyPanel";

    static void Show();
    void ShowPage();
    void OnClickBuyBucket();
    void OnClickBuyMagnifier();
    void OnClickBuySpade();
    void DealOnClickBuyPackage();
    void OnClickBuyPackage();
    void OnClickGotoMap();
    void OnClose() override;

    void enabled() override { ShowPage(); }
    static void describe(Description<ActivityChristmasBuyPanel>& d);

private:
    void buyTool(int index, const char* name);

    std::vector<int> vecPriceNum;  // the watering can in coins; the magnifier, the spade and the pack in diamonds
    std::vector<Ref<PriceFace>> vecLabPrice;
};
