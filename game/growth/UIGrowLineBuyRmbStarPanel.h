#pragma once
#include "game/ui/GameScreen.h"
class Label;

// One pack of stars.
struct RmbStarPayItem {
    int payConfigId = 0;
    int GiveRmbStarNum = 0;
    static void describe(Description<RmbStarPayItem>& d);
};

// Sells stars for the growth line: a small pack for coins, a large one for money (on iOS for what its row says).
// The server may put a one-time cheap offer in the place of the large pack.
class UIGrowLineBuyRmbStarPanel : public GameScreen<UIGrowLineBuyRmbStarPanel> {
public:
    static constexpr const char* Name = "UIGrowLineBuyRmbStarPanel";

    static void Show();
    void RefreshPage();
    void RefreshTrainLevelTip();  // closes the panel at the top level
    void OnClickLeftItem() { select(LEFT); }
    void OnClickRightItem() { select(RIGHT); }
    void OnClickBuyStar();
    void OnClickClose();
    void OnClose() override { OnClickClose(); }

    void refresh() override { RefreshPage(); }
    static void describe(Description<UIGrowLineBuyRmbStarPanel>& d);

private:
    enum Pack { LEFT, RIGHT };
    void select(Pack pack);
    void grant(int stars);
    bool offersCheapPack() const;

    std::vector<RmbStarPayItem> BuyItemList;  // by Pack
    float cheapYuan = 0;
    Pack index = RIGHT;
    Ref<Node> LeftBoard, RightBoard, RightCheapRmbObj, RightHighRmbObj;
    Ref<Label> LeftCoinCostLabel, RightRmbCostLabel, leftGain, rightGain, buttonLabel, tipWords, LabelUpGradeTip;
};
