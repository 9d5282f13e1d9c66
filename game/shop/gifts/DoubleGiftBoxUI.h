#pragma once
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/ui/GameScreen.h"
class Label;
class RowList;
class Sprite;
class Tween;

// A gift box of two pages. The first gives a small free pack; the second gives another one, or sells the warrior gift.
class DoubleGiftBoxUI : public GameScreen<DoubleGiftBoxUI> {
public:
    static constexpr const char* Name = "DoubleGiftBoxUI";

    static void Show(GiftPushPageId pageId, bool isNextGift, bool isCurrentFree, bool isLast);
    void ShowPage(GiftPushPageId pageId, bool isNextGift, bool isCurrentFree, bool isLast);
    void OnClickBuy();
    void OnClose() override;
    void refresh() override;
    static void describe(Description<DoubleGiftBoxUI>& d);

private:
    void takeFreePack();
    void sellWarriorGift();

    Ref<Node> btnClose, rlFreeReward, rlGiftReward;
    Ref<Sprite> gift;
    Ref<Label> labPrice, labBtn, labTital, labPage;
    Ref<RowList> contents;
    Ref<Tween> content;  // pops in with each page
    GiftPushPageId mPageId = GiftPushPageId::无;
    bool mIsLast = false, isCurrentFree = true, mIsNextGift = false;
};
