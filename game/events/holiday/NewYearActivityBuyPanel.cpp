#include "game/events/holiday/NewYearActivityBuyPanel.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "game/core/Callback.h"
#include "game/core/ItemID.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Purchase.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/shop/PriceFace.h"
#include "game/ui/Depth.h"
#include "game/ui/kit/ItemSlot.h"

static constexpr PayPos SPENT_AT{32};

void NewYearActivityBuyPanel::Show() { open(Depth::onTop()); }

void NewYearActivityBuyPanel::enabled() {
    NimUIInterface::instance->setGameRunPause(true, this);
    LabGoodsName->setText(PackMsg.firecrackName);
    LabGoodsDesc->setText(PackMsg.firecrackDesc);
    LabGoodsCount->setText(textOf("X {}", PackMsg.singleNumber));
    LabGoodsPriceSingle->show(ItemID::Diamond, PackMsg.singlePrice);
    LabGoodsPricePackage->show(ItemID::Diamond, PackMsg.packagePrice);
    std::size_t i = 0;
    for (Node& cell : vecPackItem->children()) {
        cell.setActive(i < PackMsg.packageRewards.size());
        if (cell.active()) {
            const NewYearReward& reward = PackMsg.packageRewards[i++];
            cell.component<ItemSlot>()->show(reward.id);
            cell.component<ItemSlot>()->setCountText(textOf("X {}", reward.number));
        }
    }
}

void NewYearActivityBuyPanel::disabled() {
    if (NimUIInterface::instance)
        NimUIInterface::instance->setGameRunPause(false, this);
}

static void sell(int diamonds, int topUp, const Callback<Sale>& grant) {
    const PayConfigItem price{.priceInDiamond = diamonds, .priceInLess = topUp};
    const int hero = ModelLevel_Interface::getInterface()->GetCurRoleID();
    buy(&price, {.afterTopUp = PurchasePolicy::OneMoreTry}, {PayReason::Buy, ItemID::PAOZHU, hero, -1, SPENT_AT}, grant);
}

void NewYearActivityBuyPanel::OnClickBuySingle() {
    sell(PackMsg.singlePrice, PackMsg.singleDiamondForLock, [&](Sale) { PackMsg.grantSingle(); });
}
void NewYearActivityBuyPanel::OnClickBuyPackage() {
    sell(PackMsg.packagePrice, PackMsg.packageDiamondForLock, [&](Sale) { PackMsg.grantPack(); });
}

void NewYearActivityBuyPanel::describe(Description<NewYearActivityBuyPanel>& d) {
    FIELDS(d, PackMsg);
    CHILDREN(d, LabGoodsName, LabGoodsDesc, LabGoodsCount, LabGoodsPriceSingle, LabGoodsPricePackage, vecPackItem);
    MESSAGES(d, OnClickBuySingle, OnClickBuyPackage);
}
