#pragma once
#include "engine/data/Table.h"
#include "game/ads/VideoBadge.h"
#include "game/core/Callback.h"
#include "game/shop/store/ShopItem.h"
#include "game/ui/GameScreen.h"
class RowList;
class ShopItemSc;
class VipUI;

// The shop: coins, diamonds and packs for money, six to a page. Below them stands a rewarded video or, when there is none, the privilege.
class ShopUI : public GameScreen<ShopUI>, TableListener {
public:
    static constexpr const char* Name = "StoreUI";
    static const char* Config_Name();
    static void InitShopConfig();  // writes the built-in offers as a sample for authors, who have to say of which kind each is

    // On closing it shows the panel `formName` again, if there is one, and calls `onBackEvt`.
    static void Show(const std::string& formName = {}, int depth = -1, const CallBack_Void& onBackEvt = {});
    void OnClose() override;
    void OnClickLeft() { turnPage(-1); }
    void OnClickRight() { turnPage(1); }
    int ResetIndexOfPage(int index) const { return (index + int(rlContains.size())) % int(rlContains.size()); }
    void OnClick(const ShopItem& item);
    void OnBuVip();
    void OnClickMeck();
    void OnClickPlayAndroidVideoBtn();
    void OnClickPlayVideoBtn();
    void RefreshUserCurrency();  // the counters also follow the item store by themselves

    void setUp() override;
    void refresh() override;
    static void describe(Description<ShopUI>& d);

private:
    void reloaded(AnyTable&) override { buildRows(); }
    void buildRows();
    void addPage(const std::vector<const ShopItem*>& offers);
    void turnPage(int by);
    void showArrows();
    void showVideoOrPrivilege();
    void onVideo(bool watched);
    Routine RefreshSpecialShopItems();

    static const std::vector<ShopItem> BUILT_IN;
    Table<ShopItem> shopItemps{Config_Name(), BUILT_IN, &ShopItem::id, &ShopItem::broken};
    Ref<Node> pages, btn_Left, btn_Right, btnMech, objAndroidVideoBtn, objIosVideoBtn, objRedPoint, rlVideo;
    Ref<RowList> points;
    Ref<VipUI> mVip;
    std::vector<Ref<Node>> rlContains;  // the pages; there is at least one
    std::vector<Ref<ShopItemSc>> items;
    int pageIndex = 0;
    VideoBadge videoBadge;
    std::string fromName;
    CallBack_Void onBackEvt;
};
