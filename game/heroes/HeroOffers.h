#pragma once
#include "engine/scene/Component.h"
#include "game/ads/VideoBadge.h"
#include "game/core/Ids.h"
class CheapBuy;

// The small buttons at the sides of the hero screen that lead to packs, videos and the customer service, the timed
// discounts, and the offers that open by themselves when the screen is shown. What shows depends on the edition and on
// what is owned.
class HeroOffers : public Component {
public:
    static bool isWessaMonthBtnShow();  // whether the edition offers the month card; its key here asks only for the SIM card
    static void pushWarriorGift();      // unless the server's lottery setting holds it back
    void refresh();

    void showDiscounts(HeroId hero, bool onNormalPage, bool onSuperWakePage);  // offers those that are due, and withdraws the others
    bool discountsUnlock() const;
    bool discountsWake() const;

    void OnClickBuyRoleGift();
    void OnClickMorePacks();
    void OnClickMonth();
    void OnClickMech();
    void OnClickComplain();
    void OnClickPlayAndroidVideoBtn();
    void OnClickPlayVideoBtn();

    void enabled() override;
    void disabled() override;
    static void describe(Description<HeroOffers>& d);

private:
    void ShowDoubleGiftBox();
    void invoke_showPackage();
    void videoWatched() { videoBadge.watched(); }

    Ref<Node> rlButtonRoleFlag, ObjLiBaoTeJia, mechPackageButton, m_objectMonth, OnlineComplainBtnObj, objAndroidVideoBtn, objIosVideoBtn,
        objRedPoint;
    VideoBadge videoBadge;
    Ref<CheapBuy> CheapBuy_UnLock, CheapBuy_WakeUp;
};
