#include "game/shop/store/ShopItem.h"
#include "engine/base/Settings.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"
#include "game/core/Tips.h"
#include "game/facade/DataController.h"
#include "game/sdk/DeviceServices.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/gifts/UISuperCheap.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/rules/MoneyOffer.h"

static constexpr int LARGE_CHARGE_DIAMONDS = 888;

static bool is001ChannelShow() {
    const GameChannel channel = GameDataManager::getCurrentChannel();
    return DeviceServices::IsFeldraUser() && (!DataController::isYunYingShang() || channel == GameChannel::Feldra || channel == GameChannel::Feldrix);
}

bool ShopItem::isOffered() const {
    if (type == LARGE_CHARGE)
        return Settings::current().flag("large_diamond_pack");
    if (type == WARRIOR)
        return GameDataManager::getCurrentChannel() != GameChannel::Marrowby && UIBigGiftsManager::CanBuyWarriorGift();
    if (type == MECH)
        return UIPackageMech::s_item().Count() < 1;
    if (type == SUPER_CHEAP)
        return is001ChannelShow() && UISuperCheap::isCanBuyPackage();
    return true;
}

static void sell(float money, int itemId, int count, const std::string& tip) {
    MoneyOffer::sellAt(money, {PayReason::Buy, itemId, count, -1, PayPos::商店界面}, [&] {
        ItemManager::instance->AddItem(itemId, count);
        Tips::show(tip);
    });
}
void ShopItem::take() const {
    if (type == NORMAL)
        sell(money, itemID, nums, "恭喜您获得" + name);
    else if (type == LARGE_CHARGE)
        sell(money, ItemID::Diamond, LARGE_CHARGE_DIAMONDS, "恭喜您获得888钻石");
    else if (type == MECH)
        UIPackageMech::Show();
    else if (type == WARRIOR && UIBigGiftsManager::CanBuyWarriorGift())
        UIBigGifts::Show(BigGiftsType::Warrior, BigGiftsShowPostion::SelectModelUI);
    else if (type == WARRIOR)
        Tips::show("已经购买过勇士礼包");
    else if (type == SUPER_CHEAP)
        UISuperCheap::isCanBuyPackage() ? UISuperCheap::Show() : Tips::show("已经购买过超惠礼包");
}

const char* ShopItem::broken(const ShopItem& row) {
    if (row.type == NORMAL && !ItemManager::instance->has(row.itemID))
        return "itemID";
    return row.type == NORMAL && row.nums < 1 ? "nums" : row.money <= 0 ? "money" : nullptr;
}
void ShopItem::describe(Description<ShopItem>& d) { FIELDS(d, id, itemID, nums, name, spriteName, money, type); }
