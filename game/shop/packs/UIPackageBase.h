#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"
class Label;
class Tween;
struct GameEvent;

// The base of every screen that sells one pack for money: `class UIPackagePet : public GameScreen<UIPackagePet, UIPackageBase>`.
// It owns the buy button and the price, takes the payment, and refreshes when the player's items change. A pack says
// when it counts as owned (isGet) and hands over its goods, in grantGoods() or in its callback.
//
// The layout places screens/shop/parts/pack_buy and names its widgets in the fields below; any of them may be left out.
class UIPackageBase : public AnyScreen {
public:
    // Called by Show, after the screen was opened. `code` is the pack's row in the price table (MoneyOffer.h).
    // The callback comes at most once: with true after the sale, with false when the screen is closed without one.
    void init(const char* name, bool isAutoClose, int code, const std::string& tag, const CallBack_Void_B& callback);
    static int GetIntParam(std::string_view key, int defaultVal);
    static int m_specialText();   // 1: the button says "buy" and the price is shown
    static bool m_isBigButton();  // a tap on the pack's picture buys it, too

    virtual bool isGet() const { return false; }
    virtual void Refresh();
    virtual void RefreshButtonText();
    virtual void RefreshLablePrice();
    virtual void RefreshButtonPay();
    virtual void OnClickBuy();
    void OnClickBuyBigButton();
    void OnClose() override;  // the screen is kept
    void OnLevel(GameEvent&) { Refresh(); }

    void refresh() override;  // the price
    void enabled() override;
    void disabled() override;
    static void describe(Description<UIPackageBase>& d);

protected:
    static constexpr int GAP = 1500;  // in front of the top screen

    virtual void grantGoods() {}
    bool sell(bool withTip);  // takes the money, grants, answers, and closes or refreshes

    Ref<Label> m_labelButtonText;
    Ref<Node> m_objectPrice, m_objectDescTips;  // the first label below m_objectPrice gets the price
    Ref<Tween> m_BuyBtnTweener;
    std::vector<Ref<Tween>> m_listTweener;  // played at each opening
    std::string m_stringGet = "立即购买", m_stringGetNot = "已购买", m_stringTips = "恭喜您";
    int m_musicID = -1;
    int m_payCode = 0;
    std::string m_tag;
    const char* m_name = "";
    CallBack_Void_B m_callback;
    bool m_isAutoClose = true;
};
