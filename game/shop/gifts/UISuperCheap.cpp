#include "game/shop/gifts/UISuperCheap.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/Tips.h"
#include "game/shop/rules/MoneyOffer.h"

void UISuperCheap::refresh() { labBuy->setText(isCanBuyPackage() ? textOf("{:g}元 购买", MoneyOffer::yuan(MoneyOffer::SuperCheap)) : "已购买"); }

void UISuperCheap::OnBuy() {
    if (!isCanBuyPackage())
        return Tips::show("已经购买过超惠礼包");
    MoneyOffer::sell(MoneyOffer::SuperCheap, PayPos::商店界面, [this] {
        Goods::giveSuperCheap();
        refresh();  // a screen that closes in this frame is no longer refreshed by itself
        Tips::show("恭喜您获得超惠礼包\n金币x500\n钻石x1");
        OnClose();
    });
}

void UISuperCheap::describe(Description<UISuperCheap>& d) {
    CHILDREN(d, labBuy);
    MESSAGES(d, OnBuy);
}
