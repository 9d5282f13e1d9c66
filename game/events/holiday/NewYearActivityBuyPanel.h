#pragma once
#include "game/events/rules/NewYearPurchaseMessage.h"
#include "game/ui/GameScreen.h"

class Label;
class PriceFace;

// Sells firecrackers during the fight with the holiday boss, and holds the run meanwhile.
class NewYearActivityBuyPanel : public GameScreen<NewYearActivityBuyPanel> {
public:
    static constexpr const char* Name = "NewYearActivityBuyPanel";
    static void Show();
    void OnClickBuySingle();
    void OnClickBuyPackage();

    void enabled() override;
    void disabled() override;
    static void describe(Description<NewYearActivityBuyPanel>& d);

private:
    Ref<Label> LabGoodsName, LabGoodsDesc, LabGoodsCount;
    Ref<PriceFace> LabGoodsPriceSingle, LabGoodsPricePackage;
    Ref<Node> vecPackItem;
    NewYearPurchaseMessage PackMsg;
};
