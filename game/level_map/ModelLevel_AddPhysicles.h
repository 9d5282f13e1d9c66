#pragma once
#include "game/level_map/rules/LevelEnergy.h"
#include "game/ui/GameScreen.h"
class Label;
class PositionTween;
class PriceTag;
class Sprite;
struct ItemCountChangeEvent;

// Sells energy: ten points, or the pass with which levels cost nothing. It also offers VIP to players without it.
//
//     ModelLevel_AddPhysicles::open(Depth::Dialog);
class ModelLevel_AddPhysicles : public GameScreen<ModelLevel_AddPhysicles> {
public:
    static constexpr const char* Name = "AddPhysiclePanel";
    static constexpr int MaxPHY = LevelEnergy::MaxPHY;
    static bool isEndless() { return LevelEnergy::isEndless(); }
    static void saveEndless() { LevelEnergy::saveEndless(); }

    void FillPhy();
    void BuyEndless();
    void OnClickBuyVIP();
    void OnClose() override;
    void paycallBack();  // these two are called after a top-up
    void endlessCallback();
    void setPercent(int count);

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void disabled() override;
    void animationStep(float dt) override;
    static void describe(Description<ModelLevel_AddPhysicles>& d);

private:
    void OnItemChange(ItemCountChangeEvent& event);

    ItemID::Id CostItem = ItemID::Diamond, CostItem_6 = ItemID::Diamond;  // of ten points, and of the pass
    int COSTValue = 10, COSTValue_6 = 300;
    Ref<Label> curPhys, vipLabel;
    Ref<Sprite> bar;
    Ref<PriceTag> price, passPrice;
    Ref<Node> bolt, spOwned;
    Ref<PositionTween> purchasePhysical;  // the VIP offer, which slides out from behind the window
    bool vipAnswered = false;             // The player has asked for VIP. Whatever the answer, it isn't offered again until the next showing.
};
