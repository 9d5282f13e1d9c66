#include "game/vip/UI_VIPPurchasePanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/sdk/channels/LocalizeManager.h"
#include "game/vip/rules/VipManager.h"

void UI_VIPPurchasePanel::refresh() {
    const VipManager& vip = VipManager::current();
    const VIPPanelShowMessage next = vip.getVIPShowMessage(vip.getVipLevel() + int(vip.hasNextLevel()));
    spVIPIcon->setPicture(next.iconName);
    btnBuy->setText(LocalizeManager::GetString("buy", "购 买"));
    lblOffer->setText(vip.hasNextLevel() ? textOf("{}元成为{}（{}）", next.price, next.levelName, next.time) : "你已经是最高级的贵客");
}

void UI_VIPPurchasePanel::OnClickBuyVIP() {
    VipManager::instance->BuyVIP(PayReason::Buy, -1, PayPos::VIP界面, {this, &UI_VIPPurchasePanel::onLevelBought});
}
void UI_VIPPurchasePanel::onLevelBought(bool, int, int) {
    OnClose();
    callBack();
}

void UI_VIPPurchasePanel::describe(Description<UI_VIPPurchasePanel>& d) {
    CHILDREN(d, spVIPIcon, lblOffer, btnBuy);
    MESSAGES(d, OnClickBuyVIP);
}
