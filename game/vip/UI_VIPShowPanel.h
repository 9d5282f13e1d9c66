#pragma once
#include "game/ui/GameScreen.h"
class CheapBuy;
class Label;
class RowList;
class Sprite;
struct VIPPanelShowMessage;

// Shows one VIP level with its daily gifts and privileges: the player's own while today's gifts wait, else the next one.
// Its one button hands out the gifts or sells the level.
class UI_VIPShowPanel : public GameScreen<UI_VIPShowPanel> {
public:
    static constexpr const char* Name = "VIPShowPanel";

    static void Show(int depth) { open(depth)->offerDiscount(); }
    void Flush(int level);
    void UpdateGrid(const VIPPanelShowMessage& message, bool nextLevel);              // `nextLevel`: with what it adds to the player's own
    static std::string updateAttrStr(const std::string& low, const std::string& up);  // "金币加成：+10%" and "金币加成：+25%" give "+15%"
    static void DeleteGridChildren(RowList& grid);
    static bool IsQuarleChannel();

    void OnClickGetRewardButton();
    void OnClickCheapBuy();
    void RefreshRemainTime();  // of the discount
    void CheapBuyAniEnd();
    void OnPayCheapGoldVipResult(bool result, int = 0, int = 0);
    void OnClose() override { hide(); }

    void enabled() override;
    void refresh() override;
    static void describe(Description<UI_VIPShowPanel>& d);

private:
    void offerDiscount();
    void showSale(const VIPPanelShowMessage& message);
    void showOwnLevel();
    void takeDailyReward();

    Ref<Sprite> spVIPIcon;
    Ref<Label> lblVIPName, lblTerms, lblOwnLevel, lblBuyBtnPrice, lblBuyBtnTitle, lblRewardTitle;
    Ref<RowList> GridDailyReward, GridAtrribution;
    Ref<CheapBuy> rlCheapBuy;
    int showLevel = 0;
};
