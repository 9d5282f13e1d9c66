#pragma once
#include "game/older/levels/BasicLevelItemUI.h"

class Button;
class Label;
class Sprite;

// A level as a row of the older list: number, name, cost, state, stars and gift.
class LittleLevelItemUI : public BasicLevelItemUI {
public:
    void setIndex(int place) { index = place; }
    void Refresh() override;
    void OnClick();
    void OnShowGift() { ShowGift(false, true); }
    void ShowGift(bool result, bool force);  // to be taken, or to be looked at: that only once, unless it is forced
    static void describe(Description<LittleLevelItemUI>& d);

private:
    Ref<Label> labName, labCostPhy, labBtnMsg, labState, labLevelId;
    Ref<Sprite> spBgLarge, spBgTopLeft, spStateBg, spLogo;
    Ref<Button> spButton;
    Ref<Node> aniArrow, spGift, stars;
    int index = 0;  // its place in the list
};
