#pragma once
#include "game/shop/packs/UIPackageBase.h"

// The month card, for phones with a Wessa SIM card: thirty gifts, one for each day on which the player collects it here.
// When they are used up it is for sale again.
class UIPackageMonth : public GameScreen<UIPackageMonth, UIPackageBase> {
public:
    static constexpr const char* Name = "UIPackageMonth";

    static void Show();  // does nothing on other phones
    static bool isCardWessa();
    static int s_getPackageCount();  // gifts still to collect
    static void setPackageCount(int count);
    static bool isTodayHasCollected();
    static void setTodayHasCollected(bool isCollection);
    static void getPackageItem();  // collects today's gift

    bool isGet() const override { return s_getPackageCount() > 0; }
    void Refresh() override;
    void RefreshButtonText() override;
    void RefreshSpecailDay();
    void OnClickBuy() override;
    void OnClickDetail();
    static void describe(Description<UIPackageMonth>& d);

private:
    void grantGoods() override;
    Ref<Label> m_textGetCould;
    std::string m_stringCouldFormat, m_stringGetCould;
};
