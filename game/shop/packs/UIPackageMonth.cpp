#include "game/shop/packs/UIPackageMonth.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/sdk/DeviceServices.h"
#include "game/shop/packs/UIPackageMonthDetail.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"

static constexpr const char* KEY_LEFT = "uipackagemonth_specail_count_month";
static constexpr int DAYS = 30;
static constexpr int WEAPON = 1115;  // comes with the first gift

static std::string keyOfToday() {
    const DateTime now = Clock::now();
    return textOf("uipackagemonth_today_count{}_{}_{}", now.year(), now.month(), now.day());
}

bool UIPackageMonth::isCardWessa() { return DeviceServices::isWessaCard(); }
int UIPackageMonth::s_getPackageCount() { return PlayerUtils::GetInt(KEY_LEFT); }
void UIPackageMonth::setPackageCount(int count) { PlayerUtils::Save(KEY_LEFT, count); }
bool UIPackageMonth::isTodayHasCollected() { return Preferences::current().getInt(keyOfToday()) == 1; }
void UIPackageMonth::setTodayHasCollected(bool isCollection) { Preferences::current().setInt(keyOfToday(), isCollection); }

void UIPackageMonth::Show() {
    if (isCardWessa())
        open(Depth::onTop(GAP))->init(Name, false, MoneyOffer::MonthCard, "month", {});
}

void UIPackageMonth::grantGoods() {
    setPackageCount(DAYS);
    getPackageItem();
}
void UIPackageMonth::getPackageItem() {
    setTodayHasCollected(true);
    setPackageCount(s_getPackageCount() - 1);
    Goods::add({{ItemID::Diamond, 10}, {ItemID::Coin, 1000}, {ItemID::DoubleAttack, 2}});
    std::string tip = "恭喜您获得:钻石X10\n金币X1000\n双倍攻击X2";
    if (!ItemManager::instance->owns(WEAPON)) {
        ItemManager::instance->AddItem(WEAPON, 1);
        tip += "\n解锁" + ItemManager::instance->GetItem(WEAPON).name;
    }
    Tips::show(tip);
}

void UIPackageMonth::OnClickBuy() {
    if (!isGet())
        sell(false);
    else if (isTodayHasCollected())
        Tips::show(m_stringGetNot);
    else
        getPackageItem();
    Refresh();
}
void UIPackageMonth::OnClickDetail() { UIPackageMonthDetail::Show(); }

void UIPackageMonth::Refresh() {
    UIPackageBase::Refresh();
    RefreshSpecailDay();
}
void UIPackageMonth::RefreshButtonText() {
    if (isGet())
        m_labelButtonText->setText(isTodayHasCollected() ? m_stringGetNot : m_stringGetCould);
    else
        UIPackageBase::RefreshButtonText();
}
void UIPackageMonth::RefreshSpecailDay() { m_textGetCould->setText(isGet() ? textOf(m_stringCouldFormat, DAYS - s_getPackageCount(), DAYS) : ""); }

void UIPackageMonth::describe(Description<UIPackageMonth>& d) {
    FIELDS(d, m_stringCouldFormat, m_stringGetCould);
    CHILDREN(d, m_textGetCould);
    MESSAGES(d, OnClickDetail);
}
