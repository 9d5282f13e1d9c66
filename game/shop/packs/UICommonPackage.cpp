#include "game/shop/packs/UICommonPackage.h"
#include "engine/scene/Description.h"
#include "game/shop/gifts/GiftRow.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/ui/kit/RowList.h"

static int priceOf(PackageType type) {
    switch (type) {
    case PackageType::Package_SuperCheap: return MoneyOffer::SuperCheap;
    case PackageType::Package_Big: return MoneyOffer::WarriorGift;
    case PackageType::Package_Month: return MoneyOffer::MonthCard;
    default: return 0;
    }
}

void UICommonPackage::enabled() {
    UIPackageBase::enabled();
    showGiftRow(*contents, itemStacksOf(Items, Name));
    init(Name, true, priceOf(packageType), Package_Type_Key, {this, &UICommonPackage::onAnswer});
}
void UICommonPackage::onAnswer(bool sold) {
    if (sold)
        Goods::add(itemStacksOf(Items, Name));
}
void UICommonPackage::describe(Description<UICommonPackage>& d) {
    FIELDS(d, packageType, Package_Type_Key, Items);
    CHILDREN(d, contents);
}
