#include "game/shop/packs/UIPackageBase.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Tween.h"
#include "game/core/GameEvents.h"
#include "game/core/Tips.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/sounds/UIMusicManager.h"

static constexpr const char* NEWS[] = {ItemCountChangeEvent::TAG, ItemUpgradeEvent::TAG, NewDayEvent::TAG};

int UIPackageBase::GetIntParam(std::string_view key, int defaultVal) { return ServerData::GetIntParam(key, defaultVal); }
int UIPackageBase::m_specialText() { return TarnellSDK::IsQuarleChannel() ? 1 : GetIntParam("ShowBtUI", 1); }
bool UIPackageBase::m_isBigButton() { return GetIntParam("PackageBigButton", 0) == 1; }

void UIPackageBase::init(const char* name, bool isAutoClose, int code, const std::string& tag, const CallBack_Void_B& callback) {
    m_name = name;
    m_isAutoClose = isAutoClose;
    m_payCode = code;
    m_tag = tag;
    m_callback = callback;
    UIMusicManager::instance->PlayPackage(m_musicID);
    for (const Ref<Tween>& tween : m_listTweener)
        tween->restart();
    if (m_BuyBtnTweener && TarnellSDK::UseValidateUI())
        m_BuyBtnTweener->stop();
    else if (m_BuyBtnTweener)
        m_BuyBtnTweener->restart();
    refresh();
    Refresh();
}
void UIPackageBase::refresh() {
    const Ref<Label> price = m_payCode > 0 && m_objectPrice ? m_objectPrice->componentBelow<Label>() : nullptr;
    if (price)
        price->setText(textOf("仅需 {:g} 元", MoneyOffer::yuan(m_payCode)));
}

void UIPackageBase::enabled() {
    for (const char* tag : NEWS)
        GameEventDispatcher::addListener(tag, {this, &UIPackageBase::OnLevel});
}
void UIPackageBase::disabled() {
    for (const char* tag : NEWS)
        GameEventDispatcher::removeListener(tag, {this, &UIPackageBase::OnLevel});
}

void UIPackageBase::Refresh() {
    RefreshButtonPay();
    RefreshButtonText();
}
void UIPackageBase::RefreshButtonText() {
    if (m_labelButtonText)
        m_labelButtonText->setText(isGet() ? m_stringGetNot : m_specialText() == 1 ? m_stringGet : "立即领取");
}
void UIPackageBase::RefreshLablePrice() {
    if (!m_objectPrice || !m_objectDescTips)
        return;
    m_objectPrice->setActive(!isGet() && m_specialText() == 1);
    m_objectDescTips->setActive(!isGet() && m_specialText() != 1);
}
void UIPackageBase::RefreshButtonPay() {
    if (m_objectPrice)
        m_objectPrice->setActive(!isGet());
}

void UIPackageBase::OnClickBuy() {
    if (isGet())
        Tips::show(m_stringGetNot);
    else
        sell(true);
}
void UIPackageBase::OnClickBuyBigButton() {
    if (m_isBigButton() && !isGet())
        OnClickBuy();
}
bool UIPackageBase::sell(bool withTip) {
    return MoneyOffer::sell(m_payCode, PayPos::大礼包界面, [&] {
        // Taken first: a pack that closes as soon as its goods arrive must not answer false.
        const CallBack_Void_B answer = std::exchange(m_callback, nullptr);
        grantGoods();
        if (withTip)
            Tips::show(m_stringTips);
        answer(true);
        if (m_isAutoClose)
            hidePanel(m_name, false);
        else if (inPlay())
            Refresh();
    });
}
void UIPackageBase::OnClose() {
    hidePanel(panelName(), false);
    std::exchange(m_callback, nullptr)(false);
}

void UIPackageBase::describe(Description<UIPackageBase>& d) {
    FIELDS(d, m_labelButtonText, m_objectPrice, m_objectDescTips, m_BuyBtnTweener, m_listTweener, m_stringGet, m_stringGetNot, m_stringTips,
           m_musicID);
    MESSAGES(d, OnClickBuy, OnClickBuyBigButton, RefreshLablePrice);
}
