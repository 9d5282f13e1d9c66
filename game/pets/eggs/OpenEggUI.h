#pragma once
#include "game/core/Callback.h"
#include "game/core/PayConfigItem.h"
#include "game/pets/eggs/FreeEggTimer.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/GameScreen.h"
class CheapBuy;
class ItemCount;
class Label;
class OpenEggShowIcon;
class PayButton;

// Sells the two eggs for one request: the normal egg holds one item, the advanced egg a whole pack. The normal egg is free
// once a day, the advanced one for a ticket. Price and goods change hands in one frame; EggRewardUI then only reveals them.
class OpenEggUI : public GameScreen<OpenEggUI> {
public:
    static constexpr const char* Name = "OpenEggUI";

    static void Show(const OpenEggParam& param, int depth = -1, const CallBack_Void& callback = {});  // the callback comes when it closes
    void OnClose() override;
    void RefreshThis();  // after a weapon's egg: closes, and the request moves on to the next weapon
    void RefreshPage(const OpenEggParam& param);
    static void RefreshPayConfig(Row<PayConfigItem> record, PayButton& info, const char* message);
    void RefreshCoin();
    void RefreshDiamond();
    void OnTime();  // the countdown to the free egg
    void checkTime() { freeEgg.checkTime(); }
    void SaveFreeTime(DateTime time) { freeEgg.SaveFreeTime(time); }
    void RefreshRemainTime();  // of the discount on offer
    void CheapBuyAniEnd();
    void PlayIconChange();
    void OpenShop();

    void OnNormalEgg();
    void OnSuperEgg();
    void OnGetEgg(EggType eggType, bool force);  // with `force` a price in money counts as paid
    void Retry(bool force) { OnGetEgg(eggType, force); }
    void OnPayCheapDanChouResult(bool result) { onDiscountPaid(result, EggType::Normal); }
    void OnPayCheapTenLianChouResult(bool result) { onDiscountPaid(result, EggType::Advanced); }
    void PlayOpenAnim(EggType type);  // grants what the egg holds and has it revealed; it takes no price

    Row<PayConfigItem> SuperCfgVO() const { return priceOf(EggType::Advanced); }
    static bool isSuperEggFree();  // the player holds a ticket
    static bool showsFingers();    // the server allows pointing fingers

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void animationStep(float) override { OnTime(); }
    static void describe(Description<OpenEggUI>& d);

private:
    Row<PayConfigItem> priceOf(EggType type) const;
    void pointFinger();
    void advertise();
    void offerDiscounts();
    void request(EggType type);
    bool openForFree();
    void sell(bool force);
    void onDiscountPaid(bool result, EggType type);
    int eggId() const;
    CheapBuy& discount() const;

    Ref<PayButton> mNormal, mAdvance;
    Ref<CheapBuy> CheapBuy_DanChou, CheapBuy_TenLianChou;
    Ref<Node> normalEgg, superEgg, rlFreeNormal, normalFinger, spfinger;
    Ref<Label> labFreeNormal, labGoal, odds;
    Ref<ItemCount> labCoin, labDiamond;
    Ref<OpenEggShowIcon> myIconShow;
    Vec3 openEggCenter;

    OpenEggParam param;
    CallBack_Void callbackFun;
    EggType eggType = EggType::Normal;  // asked for last
    FreeEggTimer freeEgg;
    int shownSeconds = -1;
    bool isNormalFree = false;
    bool isFreeToWeapom = false;  // the next weapon's egg holds the pack of a ticket
    bool isFreeTo = false;        // the last advanced egg was paid with a ticket
    bool firstRefresh = false;
};
